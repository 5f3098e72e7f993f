/*
 * Shows the family's boss, or the points gathered to call one, and leads to the fight. Each
 * FAMILY_GHOST_UPDATE redraws it from App.familyGhost.info. Automatic attacks run in a circle:
 * drawing starts a wait, the wait starts an attack, the fight leads back to this screen, and its
 * drawing starts the next wait. The circle ends when an attack can't begin or the player closes
 * the screen.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { HelpType } from '#core/tables/HelpType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import type { Button, DisplayObject, Label, ProgressBar } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { enterMap } from '#scene/enterMap';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import type { StarRow } from '#widgets/base/StarRow';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import type { Tries } from '#widgets/fights/Tries';
import type { TriesView } from '#widgets/fights/TriesView';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { HelpDescFrame } from '#widgets/tips/help/HelpDescFrame';
import { FamilyTab } from '../hub/familyTabs.ts';
import { FamilyGhostAtkRankPopui } from './FamilyGhostAtkRankPopui.ts';
import { FamilyGhostMsgProxy } from './FamilyGhostMsgProxy.ts';
import { FamilyGhostRankPopui } from './FamilyGhostRankPopui.ts';
import { callPrice, qualityOf } from './rules.ts';
import { Preview } from './scene.ts';

/** Milliseconds between two attacks that follow each other by themselves. */
const AUTO_MS = 3000;
/**
 * In percent, for both bars.
 */
const FULL = 100;
const NOBODY = 'lantern';

/**
 * Counts and price are functions, since the info and the config are to be read when they are
 * needed and not when this module loads. The gate asks for a standing boss.
 */
const attacks: Tries = {
  left: () => App.familyGhost.info.atk_count,
  most: () => App.familyGhost.getConfigNum(ConfigConst.FAMILY_BOSS_COUNT, 0),
  buyable: () => App.familyGhost.info.buy_count,
  buys: () => App.familyGhost.getConfigNum(ConfigConst.FAMILY_BOSS_COUNT, 1),
  price: () => ({
    tid: StaticData.TID_JADE_ID,
    count: App.familyGhost.getConfigNum(ConfigConst.FAMILY_BOSS_BUY_COUNT, 1),
  }),
  buy: FamilyGhostMsgProxy.sendBuyCount,
  events: [GEvent.FAMILY_GHOST_UPDATE],
  gates: [gate(() => !!App.familyGhost.info.boss_id, 'public123')],
  full: 'martialart123',
  soldOut: 'martialart124',
};

/** The boss that haunts the family: how much is left of it, what it guards, and the way to it. */
export class FamilyGhostView extends BaseUI {
  declare triesView: TriesView;
  declare beginGrop: DisplayObject;
  declare quaStars: StarRow;
  declare culPro: ProgressBar;
  declare culProLab: Label;
  declare noneImg: DisplayObject;
  declare callPro: ProgressBar;
  declare callProLab: Label;
  declare participationList: PreviewList;
  declare familyList: PreviewList;
  declare atkBtn: Button;
  declare callBtn: Button;
  declare rankBtn: Button;
  declare atkRankBtn: Button;
  declare helpBtn: Button;
  /**
   * Tells dispose whether the screen gives way to a fight or is being closed. It is never set
   * back; a new view starts with false.
   */
  private isOnItsWay = false;

  override initView(): void {
    this.atkBtn.label = Language.getString('37');
    this.callBtn.label = Language.getString('public122');
    this.triesView.show(attacks, 'martialart27');
    App.family.refreshMembers();
  }

  override initEvent(): void {
    this.onTap(this.atkBtn, () => this.atkDoing());
    this.onTap(this.callBtn, this.call);
    this.onTap(this.rankBtn, () => App.ui.popup(null, FamilyGhostRankPopui));
    this.onTap(this.atkRankBtn, () => App.ui.popup(null, FamilyGhostAtkRankPopui));
    this.onTap(this.helpBtn, () => App.ui.popup(null, HelpDescFrame, null, HelpType.FAMILYGHOST_BOSS));
    const events = [GEvent.FAMILY_GHOST_UPDATE, GEvent.FAMILY_INFO_UPDATE];
    // One rule serves both buttons, as it covers a boss to attack as well as one to call, and only
    // one of the two buttons is shown at a time.
    for (const button of [this.atkBtn, this.callBtn])
      dots(this, { on: button, rule: () => RedPointUtils.checkFamilyGhostRed(), events });
    this.listen(GEvent.FAMILY_GHOST_UPDATE, this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  updateView(): void {
    this.showGoods();
    this.showBoss();
    const { info } = App.familyGhost;
    if (!info.autoState) return;
    // The state is checked again after the wait, because it may have been switched off meanwhile.
    // If atkDoing answers false, the series ends here.
    later(this, AUTO_MS, () => {
      if (info.autoState && !this.atkDoing()) info.autoState = false;
    });
  }

  /**
   * Looked up at each reading, so that it follows boss_id when an update brings another boss or
   * none.
   */
  private get boss() {
    const { boss_id: id } = App.familyGhost.info;
    return id ? TemplateManager.getfamilyGhostCampBoss(id) : undefined;
  }

  private showBoss(): void {
    const { boss } = this;
    const { f_boss_hp: life, call_point: points = 0, boss_id: id } = App.familyGhost.info;
    // Thousandths become percent: 735 is shown as 73.5. A life of 0, which is also the value
    // before the first update, reads as 100.
    const left = life ? life / 10 : FULL;
    // A boss without a figure of its own gets the default one; with no boss, the lantern is shown.
    setScene(this, {
      name: boss?.name ?? Language.getString('public123'),
      ...(boss ? { beast: String(boss.res ?? StaticData.BOSS_DEF_ID) } : { relic: NOBODY }),
    });
    this.culPro.value = left;
    this.culProLab.text = Language.getString('public096', left);
    this.quaStars.stars = qualityOf(id);
    const price = callPrice();
    // 150 points of 200 fill the bar to 75. More points than the price keep it at 100, though the
    // label still names them all. A price of 0 leaves it empty instead of dividing by zero.
    this.callPro.value = price ? Math.min(FULL, (FULL * points) / price) : 0;
    this.callProLab.text = Language.getString('112', points, price);
    // All four follow the same test, so attacking and calling are never offered together.
    showPart(this.beginGrop, !!boss);
    showPart(this.noneImg, !boss);
    showPart(this.atkBtn, !!boss);
    showPart(this.callBtn, !boss);
  }

  private showGoods(): void {
    const { boss_id: id } = App.familyGhost.info;
    this.participationList.goods = TemplateManager.getPreviewGInfo(Preview.PART, 1);
    // Where qualityOf gives 0, the goods for quality 1 are shown.
    this.familyList.goods = TemplateManager.getPreviewGInfo(Preview.FAMILY, qualityOf(id) || 1);
  }

  /** Leads to the boss, and afterwards back here. Answers whether it does. */
  atkDoing(): boolean {
    const { boss } = this;
    if (!boss) return false;
    // Worded this way, the test also turns away a count that is undefined.
    if (!(App.familyGhost.info.atk_count > 0)) {
      msgTip(Language.getString('tenmount22'));
      return false;
    }
    // Refused without a hint, like the case without a boss; only used-up attacks are explained to
    // the player.
    if (!App.scene.isCanSwitc()) return false;
    // Has to be set before entering the map: if that closes this screen, dispose would otherwise
    // stop the automatic attacks.
    this.isOnItsWay = true;
    enterMap(boss.mapid ?? 0, { back: [UIConst.MONSTER, 0] });
    return true;
  }

  /** Calls the next boss for all. */
  private call(): void {
    const ask = (text: 'familyghost37' | 'familyghost39', confirmCall: () => void) =>
      Alert.show2({ text: Language.getString(text), confirmCall });
    // The points are checked before the right to call. With too few, every member is offered the
    // way to the treasury; with enough, those without the right get a hint, and the others are
    // asked to confirm before the call is sent.
    if (!App.familyGhost.checkEnoughPoint())
      ask('familyghost37', () => App.ui.openMain(UIConst.FAMILY_FUNC, FamilyTab.TREASURY));
    else if (!App.family.isPower) msgTip(Language.getString('familyghost38'));
    else ask('familyghost39', FamilyGhostMsgProxy.sendCallInfo);
  }

  /** Whoever closes the screen has had enough of attacks that go on by themselves. */
  override dispose(): void {
    // The state lies in the shared info and outlives this view. That is how the next view knows,
    // after a fight, that it should go on.
    if (!this.isOnItsWay) App.familyGhost.info.autoState = false;
    super.dispose();
  }
}
