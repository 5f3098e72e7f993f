import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { isFrameOpen } from '#core/gates/frameCheck';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { sendOnce } from '#core/net/sendOnce';
import { instanceOf } from '#core/services';
import { ComConst } from '#core/tables/ComConst';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { type Button, Events } from '#engine';
import { openSdk } from '#platform/game/openSdk';
import { PlayerSKillAI } from '#scene/battle/skills/PlayerSKillAI';
import { SceneType } from '#scene/SceneType';
import { onRise } from '#widgets/base/onRise';
import { isAnyTabRed } from '#widgets/base/tabs';
import { WAR_ORDER_EVENTS } from '#widgets/growth/WarOrderButton';
import { BarView } from '../base/BarView.ts';
import { type Door, Doors } from '../base/doors.ts';
import { bigSkillIcon } from '../skills/BaseSkillBtn.ts';
import { FirstChargeBar } from './FirstChargeBar.ts';
import { FULL, type MapSkillBtn } from './MapSkillBtn.ts';

const CHARGE_CARD = 501_200_105;
/** Where big skills are left to the player. */
const BY_HAND_MAP = 37;
/** A full gauge is seen before it empties by itself. */
const AUTO_WAIT = 1000;
const SHOWN = 1;
/** Around the feet of the player's figure. */
const LEVEL_UP_Y = -86;

const skills = neighbour('skill', { getCurrentGoFightTemp: (): UpgradeTemp | undefined => undefined });
const goods = neighbour('goods', {
  getGoodsCount: (_tid: number): number => 0,
  getCanSmeltingEquip: (): readonly object[] => [],
  onekeySmeltingEquip: (): void => {},
});
const skillRow = neighbour('bottomToolsBar', { autoAttack: true as boolean });
const tasks = neighbour('taskBar', { autoTaskSelected: false });

const DOORS = {
  roleBtn: {
    label: 'bar_role',
    art: 'bar_json.meditation_png',
    open: UIConst.ROLE,
    dot: 'checkRoleRedPoint',
    events: [GEvent.SCENE_SWITCH],
  },
  immBtn: {
    label: 'bar_companions',
    art: 'bar_json.butterfly_png',
    open: UIConst.CELESTIAL,
    show: () => isFrameOpen(UIConst.CELESTIAL),
    dot: 'checkImmortalRedPoint',
    events: [
      GEvent.IMM_INFO_UPDATE,
      GEvent.IMM_FETTER_UPDATE,
      GEvent.IMM_LIFE_FERE,
      GEvent.IMM_LIFE_PET,
      GEvent.IMM_EQUIP_BAG_UPDATE,
      GEvent.IMMORTAL_BATTLE_EQUIP_INFO,
      GEvent.IMMORTAL_BATTLE_MASTER_INFO,
      GEvent.FERE_WORK_INFO,
      GEvent.PET_EVO_UPDATE,
      GEvent.GOD_PET_EQUIP_UP,
      GEvent.GOD_PET_SKILL_UP,
      GEvent.GOD_PET_WORK_INFO,
      GEvent.UPDATE_ANIMAL_DATAS,
      ...WAR_ORDER_EVENTS,
    ],
  },
  storeBtn: {
    label: 'bar_forge',
    art: 'bar_json.anvil_png',
    open: UIConst.STORE,
    dot: 'checkStoreRedPoint',
  },
  godScriptBtn: {
    label: 'bar_god_script',
    art: 'bar_json.tied_scroll_png',
    open: () => SwitchHelps.openGodscript(),
    frame: UIConst.GOD_SCRIPT,
    show: () => App.uiset.isRegistered(UIConst.GOD_SCRIPT) && SwitchHelps.openGodscript.isOpen(),
    // Besides the board's `checkRiverModRedPoint`, rewards of the script itself may wait.
    dot: () => isAnyTabRed(UIConst.GOD_SCRIPT),
  },
  bagBtn: {
    label: 'bar_bag',
    art: 'bar_json.knapsack_png',
    open: UIConst.BAG,
    dot: 'checkCanUseGoods',
  },
} satisfies Record<string, Door>;

/** The dock at the lower edge: the player's own screens, and the big skill with its gauge. */
export class MainToolBar extends BarView {
  protected override readonly leadsOn = true;
  declare roleBtn: Button;
  declare immBtn: Button;
  declare storeBtn: Button;
  declare godScriptBtn: Button;
  declare bagBtn: Button;
  declare mapSkillBtn: MapSkillBtn;
  declare oneKeySmltingBtn: Button;
  declare cardTips: Button | undefined;
  /** The player may use the big skill; or a lesson lets him, whatever else speaks against it. */
  isOpenSkill = false;
  canForceToUseUniqueSkill = false;
  private _progress = 0;

  static get instance(): MainToolBar {
    return instanceOf(MainToolBar);
  }

  override initSkin(): void {
    if (!this._initSkin) Object.assign(this, { bottom: 0, horizontalCenter: 0 });
    super.initSkin();
    if (this.initFinish) this.updateMapSkill();
  }

  override initEvent(): void {
    this.mapSkillBtn.addEventListener(Events.TOUCH_TAP, this.__skillClickHandler, this);
    this.oneKeySmltingBtn.addEventListener(Events.TOUCH_TAP, this.__smeltHandler, this);
    this.cardTips?.addEventListener(Events.TOUCH_TAP, () => App.ui.openMain(UIConst.BAG));
    this.listen(GEvent.MAP_SKILL_POWER, (power: number) => {
      this.progress += power;
    });
    this.listen(GEvent.CHAPTER_CHANGE, this.__updateChapterHandler);
    this.listen(GEvent.GET_NEW_TASK, this.updateIsOpenSkill);
    this.listen([GEvent.BIG_SKILL_NEW, GEvent.SCENE_SWITCH], this.updateMapSkill);
    onRise(this, GEvent.LEVEL_CHANGE, standing.level, () => this.playLevelUpEffect());
  }

  override initData(): void {
    new Doors(this, DOORS, { updated: () => this.checkBag() });
    this.updateOffers();
  }

  // The big skill

  /** The gauge of the big skill in percent. */
  get progress(): number {
    return this._progress;
  }

  set progress(percent: number) {
    const old = this._progress;
    this._progress = Math.min(percent, FULL);
    // Each blow adds to a gauge that is full already.
    if (this._progress !== old) this.updateMapSkill();
    // Whoever fights by hand saves it for when he needs it.
    const isWanted = App.player.isAuto && skillRow.autoAttack;
    const isAuto = standing.chapter() >= StaticData.SKILL_AUTO_CHAPTER && isWanted;
    if (this._progress < FULL || !isAuto || App.scene.sceneType === BY_HAND_MAP) return;
    later(this, AUTO_WAIT, () => {
      // A lesson leaves it to the player.
      if (!this.canForceToUseUniqueSkill) this.__skillClickHandler();
    });
  }

  /** Releases the big skill with the next attack, when its gauge is full. */
  __skillClickHandler(): void {
    const skill = skills.getCurrentGoFightTemp();
    const isAllowed = this.isOpenSkill || this.canForceToUseUniqueSkill;
    if (!skill || !isAllowed || this._progress < FULL) return;
    PlayerSKillAI.instance.addSkill(UpgradeTemplate.getSubTypeByTid(skill.tid));
    this.progress = 0;
    TaskHelp.report(Deed.BIG_SKILL);
  }

  private updateMapSkill(): void {
    const isFirstRun = App.scene.sceneType === SceneType.FIRST_RUN;
    const skill = isFirstRun ? undefined : skills.getCurrentGoFightTemp();
    // The script of the first run puts the button away.
    if (this.isOpenSkill && !isFirstRun) this.mapSkillBtn.visible = true;
    const icon = skill ? bigSkillIcon(UpgradeTemplate.getSubTypeByTid(skill.tid)) : null;
    this.mapSkillBtn.show(icon, this._progress);
  }

  private updateIsOpenSkill(): void {
    const isTaught = App.task.taskTurnVo.tid > -GuideConst.ID_BIG_SKILLS;
    if (standing.chapter() > StaticData.BIG_SKILL_CH || isTaught) this.isOpenSkill = true;
    this.updateMapSkill();
  }

  // How far the player is

  __updateChapterHandler(): void {
    if (standing.chapter() === StaticData.NEW_PLAYER_CHAPTER) {
      openSdk().gameReport(6, { pointid: 8, pointtype: 'TASK', pointnum: 18 });
    }
    this.updateOffers();
  }

  private updateOffers(): void {
    this.updateIsOpenSkill();
    if (standing.chapter() >= StaticData.FIRSTCHARGE_CH) FirstChargeBar.instance.show();
    else FirstChargeBar.instance.hide();
  }

  /** Around the fighter: on a screen that is open it would lie over what the player reads. */
  playLevelUpEffect(): void {
    const isCovered = App.ui.existUI || App.layer.topLayer.isCovered;
    if (this.stage && !isCovered && !ComConst.RES_MOBILE)
      App.uiEffFactory.showEffect(EffectData.ROLE_LEVEL_UP, 100, 0, LEVEL_UP_Y);
  }

  // The bag

  /** Offers to smelt while the bag for equipment is nearly full; in an automatic run it is done at once. */
  checkBagFull(): void {
    if (!this.initFinish) return;
    const isFull = App.player.emptyEquipBagSize <= StaticData.CHECK_BAG_SIZE;
    const { autoTaskSelected } = tasks;
    // In a fight with a boss the row is gone in which it stands.
    this.oneKeySmltingBtn.visible = isFull && !autoTaskSelected && !App.topToolsBar.isFighting;
    if (isFull && autoTaskSelected) this.smelt();
  }

  /** Reminds the player of a recharge card in the bag, as soon as it can be used. */
  checkChargeCard(): void {
    const need = Number(TemplateManager.getGoodsTempsById(CHARGE_CARD)?.p2) || 0;
    const isDue = goods.getGoodsCount(CHARGE_CARD) > 0 && need <= standing.level();
    if (!this.cardTips || isDue === this.cardTips.visible) return;
    this.cardTips.visible = isDue;
    if (isDue) ChatMsgProxy.__sendCardTip({ cstatus: SHOWN });
  }

  private checkBag(): void {
    this.checkChargeCard();
    this.checkBagFull();
  }

  /** A bag may be full of pieces that only the player can judge. */
  private __smeltHandler(): void {
    if (goods.getCanSmeltingEquip().length) this.smelt();
    else msgTip(Language.getString('nothing_to_smelt'));
  }

  private smelt(): void {
    sendOnce(this, () => goods.onekeySmeltingEquip(), GEvent.GOODS_UPDATE);
  }
}
