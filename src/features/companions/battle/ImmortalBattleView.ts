/*
 * Runs a page that shows one partner at a time. The lineup calls show with the chosen one, which
 * remembers her and redraws the scene, skill, pieces, master and buttons. Popups and the main
 * button work on the partner remembered there. News of battle, equipment or master goes through
 * the lineup, while the card of helpers has its own event, since it doesn't depend on who is
 * looked at.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type List,
  parseMarkup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots, showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { LookLineup } from '#widgets/growth/looks/LookLineup';
import { plainCard } from '#widgets/growth/looks/lookCard';
import { piecesOf } from '../core/battlePartners.ts';
import { ImmortalMsgProxy } from '../core/ImmortalMsgProxy.ts';
import type { ImmotalUpVo } from '../core/ImmotalUpVo.ts';
import { workSlots } from '../core/work.ts';
import { battlerScene, battlers, partnerOf, partners, refuses, shadow } from './battlers.ts';
import { ImmBattelAidPopui } from './ImmBattelAidPopui.ts';
import { ImmBattleAttrView } from './ImmBattleAttrView.ts';
import { helpers, ImmortalBattleBigSkillView } from './ImmortalBattleBigSkillView.ts';
import './ImmortalBattleEquiptItem.ts';
import { ImmortalBattleMasterView, MASTER_SIGN } from './ImmortalBattleMasterView.ts';
import { battleSkillOf, ImmortalBattleSkillView } from './ImmortalBattleSkillView.ts';

const { PARTNER } = MasterType;
const { IMMORTAL_BATTLE_INFO, IMMORTAL_BATTLE_EQUIP_INFO, IMMORTAL_BATTLE_MASTER_INFO } = GEvent;
const EVENTS = [IMMORTAL_BATTLE_INFO, IMMORTAL_BATTLE_EQUIP_INFO, IMMORTAL_BATTLE_MASTER_INFO];

/** A button of the kind "entry". */
type EntryButton = Button & { artImg: Image };

/** The page of partners who fight by themselves: what they wear, what they can, and who helps them. */
export class ImmortalBattleView extends BaseUI {
  declare bigSkillBtn: EntryButton;
  declare attrBtn: EntryButton;
  declare itemList: LookLineup;
  declare itemGroup: List;
  declare masterBtn: EntryButton;
  declare skillBtn: EntryButton;
  declare skillGroup: DisplayObject;
  declare skillName: Label;
  declare skillLab: Label;
  declare aidLab: Label;
  declare aidList: List;
  declare aidBtn: Button;
  declare goBtn: Button;

  /**
   * The list is bound to this collection once, in initView. Later only its contents change, so it
   * must not be replaced by another collection.
   */
  private readonly pieces = new ArrayCollection<number>([]);
  /**
   * Written by show alone, and undefined until the lineup has shown somebody.
   */
  private partner: UpgradeTemp | undefined;

  override initView(): void {
    this.itemGroup.dataProvider = this.pieces;
    this.attrBtn.artImg.source = 'icons/sign/scroll-unfurled.png';
    this.masterBtn.artImg.source = MASTER_SIGN;
  }

  override initEvent(): void {
    const row = partners();
    this.itemList.follow({
      look: row,
      growth: row.raise,
      listed: battlers,
      show: (partner) => this.show(partner),
      // The shadow is spread last, so that its "dot: false" wins over the red point of a partner
      // who is still hidden.
      card: ({ temp }) => ({
        dot: RedPointUtils.checkSingleImmBattlePoint(temp),
        ...(temp.hide && shadow()),
      }),
      refuses,
    });
    // Comes after follow, which gives the lineup its partners. A falsy curFereSkill means that
    // nobody is deployed, and the choice is left to the lineup.
    if (App.imm.curFereSkill) this.itemList.select(App.imm.curFereSkill);
    this.listen(EVENTS, () => this.itemList.update());
    this.listen(GEvent.FERE_WORK_INFO, this.showAid);
    const popups: [Button, new () => DisplayObject][] = [
      [this.bigSkillBtn, ImmortalBattleBigSkillView],
      [this.skillBtn, ImmortalBattleSkillView],
      [this.masterBtn, ImmortalBattleMasterView],
      [this.attrBtn, ImmBattleAttrView],
    ];
    // Each listener reads the partner at the tap and not now, so one listener per button serves
    // whoever is shown by then.
    for (const [button, popup] of popups)
      button.addEventListener(Events.TOUCH_TAP, () =>
        App.ui.popup(UIConst.IMM_FERE, popup as typeof ImmBattleAttrView, null, this.partner),
      );
    this.aidBtn.addEventListener(Events.TOUCH_TAP, this.aid, this);
    this.goBtn.addEventListener(Events.TOUCH_TAP, this.go, this);
    dots(this, {
      on: this.aidBtn,
      // Deploying a partner is answered by IMM_INFO_UPDATE, as go expects, so the dot is judged
      // again then as well as when the helpers change.
      rule: () => RedPointUtils.ImmBattleRedPoint(PARTNER),
      events: [GEvent.FERE_WORK_INFO, GEvent.IMM_INFO_UPDATE],
    });
  }

  override initData(): void {
    this.showAid();
  }

  /** Opens on the one who is deployed, unless another one is named. */
  override preData(partner?: number): void {
    if (partner) this.itemList.select(partner);
  }

  private show(partner: ImmotalUpVo): void {
    const { temp, grade } = partner;
    // A hidden partner gets no skill even if her template names one. Both labels are then emptied
    // and the whole card is taken away.
    const skill = temp.hide ? undefined : battleSkillOf(temp);
    const pieces = piecesOf(temp);
    this.partner = temp;
    setScene(this, battlerScene(partner));
    this.bigSkillBtn.artImg.source = IconManager.getImmBattleBigSkillIcon(partnerOf(temp));
    this.skillBtn.artImg.source = IconManager.getImmBattleIcon(`s_${partnerOf(temp)}`);
    this.skillName.text = skill?.name ?? '';
    this.skillLab.textFlow = parseMarkup(skill?.effect ?? '');
    showPart(this.skillGroup, !!skill);
    // The numbers are compared as text, as in "1,2,3,4", so an update for the same partner does
    // not refill the list.
    if (pieces.join() !== [...this.pieces.source].join()) this.pieces.replaceAll(pieces);
    // The master is kept under the partner's group p2, not under her own number. Without an entry
    // the button tells grade 0.
    this.masterBtn.label = Language.getString(
      '465',
      App.imm.immBattleInfo.battleHimeMasterInfo[String(temp.p2)] ?? 0,
    );
    showDot(this.masterBtn, RedPointUtils.checkImmbattleMasterPoint(temp));
    const isOwned = grade > 0;
    // Others help only the partner who is deployed.
    const isDeployed = isOwned && partners().worn() === partnerOf(temp);
    // The two buttons exclude each other. At grade 0 this one leads to the study, from grade 1 on
    // it deploys her, and once she is deployed the choice of helpers takes its place.
    showPart(this.goBtn, !isDeployed);
    this.goBtn.label = Language.getString(isOwned ? partners().wearText : 'rewardhall5');
    // The gate matters only for a partner who is not won yet; one who is owned can be deployed
    // whether it is open or not.
    this.goBtn.skinState = isOwned || SwitchHelps.openImmBattle.isOpen() ? undefined : 'later';
    showPart(this.aidBtn, isDeployed);
  }

  private showAid(): void {
    this.aidLab.text = App.imm.fereWorkCount ? helpers() : Language.getString('battle_aid_nobody');
    // There is one card for each work slot, with or without a helper. A slot whose condition is
    // not met is marked as locked.
    const seats = workSlots(PARTNER).map(({ cond, sonType }) => ({
      ...plainCard(partners(), App.imm.getImmInfoByType(PARTNER)?.stempDict[sonType]),
      locked: !App.imm.workCond(cond),
    }));
    this.aidList.dataProvider = new ArrayCollection(seats);
  }

  /** The way to win a partner. Whoever is there already is deployed. */
  private go(): void {
    const { partner } = this;
    // The grade is asked for anew at the tap. Anyone at grade 0, or nobody at all, goes on to
    // SwitchHelps.
    if (partner && partners().raise.grade(partners().state(), partnerOf(partner)) > 0)
      sendOnce(this, () => ImmortalMsgProxy.useSkin(PARTNER, partnerOf(partner)), GEvent.IMM_INFO_UPDATE);
    else SwitchHelps.openImmBattle(partner && partnerOf(partner));
  }

  /** Partners at work help only those who fight by themselves. */
  private aid(): void {
    // Without a deployed partner there is nobody to help, so the player gets a tip and no popup.
    if (App.imm.curFereSkill) App.ui.popup(null, ImmBattelAidPopui, null, PARTNER);
    else msgTip(Language.getString('immbatt5'));
  }
}
