/*
 * Runs the page on which a player picks a boss of tales and fights it or beats it at once.
 * Choosing a master fills btnList with the fighters of his group, and the one chosen there, read
 * through the boss getter, feeds the rest. Server events and the heartbeat redraw only the parts
 * that they touch, and most of these paths end in __heartHandler, which works out times, life and
 * buttons anew. The two tap handlers check the boss first, then the challenges, then their own
 * conditions.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing, turnOf } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { POINT_CARD } from '#core/gates/ways';
import { msgTip } from '#core/globals';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { KsEvent } from '#core/tables/KsEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
  type Scroller,
} from '#engine';
import { enterMap } from '#scene/enterMap';
import { ArrowList } from '#widgets/base/ArrowList';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDue } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { CampaignDisFrame } from '../../campaign/hub/CampaignDisFrame.ts';
import type { CampVO } from '../../campaign/state/CampVO.ts';
import { isDue, isReached, lastReached, untilBack } from './dues.ts';
import { DROPS, EDGE, groupOf, SHURA_MAP, SHURA_PAGE, SPOILS, TALES } from './rules.ts';
import { ShuraCountPopUI } from './ShuraCountPopUI.ts';

const DROPS_SWITCH = 72;
const CARD_SWITCH = 6012;
/**
 * Seconds that must pass between two openings of the sweep popup.
 */
const SWEEP_PAUSE = 5;
const IN_BOSS_MAP = 2;
const FULL = 100;
/** So much of the line lies under one. */
const ARROW = 32;
const { TYPE_BOSS_MULTI, STEP_2, STEP_3 } = GuideConst;

/** The bosses of tales: a master for each turn of rebirth, and those who fight for him. */
export class ShuraFrame extends BaseUI {
  declare itemList: List;
  declare itemScroller: Scroller;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare btnList: List;
  declare btnScroller: Scroller;
  declare preGroup: PreviewList;
  declare firstTxt: Label;
  declare firstTxtName: Label;
  declare proBar: ProgressBar;
  declare proTxt: Label;
  declare revivalTxt: Label;
  declare revivalBoard: DisplayObject;
  declare ppTxt: Label;
  declare restoreTxt: Label;
  declare goBtn: Button;
  declare sweepBtn: Button;
  declare activationBtn: Button;
  declare activationLab: Label;
  declare playAdBtn: Button;
  declare disFallBtn: Button;
  declare disFallBtn2: Button;
  /**
   * The masters on show, in the order of itemList, whose selectedIndex is used to look them up
   * here.
   */
  private datas: { bossInfo: CampVO }[] = [];
  /**
   * Seconds until the chosen boss is back, as __heartHandler last reckoned them; 0 for a boss that
   * stands or is not reached. __goHandler puts it into its refusal.
   */
  private _time1 = 0;
  /**
   * Starts below any clock value, so the first sweep never has to wait.
   */
  private lastTime = Number.NEGATIVE_INFINITY;
  /** The server was asked for a challenge that should be back. */
  private hasAsked = false;

  override initView(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.firstTxtName);
    new ArrowList({ scroller: this.itemScroller, back: this.leftBtn, on: this.rightBtn });
  }

  override initEvent(): void {
    this.onTap(this.goBtn, this.__goHandler);
    this.onTap(this.sweepBtn, this.__sweepHandler);
    this.onTap(this.activationBtn, () => SwitchHelps.openPrivilege(...POINT_CARD));
    this.onTap(this.playAdBtn, () => App.tavrelSDK.rewardVideo.playVideoAd());
    this.onTap(this.disFallBtn, () => GObj.create(CampaignDisFrame).show(UIConst.CAMPAIGNDISFRAME, DROPS));
    this.onTap(this.disFallBtn2, () => GObj.create(CampaignDisFrame).showByFunnyData(DROPS));
    this.itemList.addEventListener(Events.CHANGE, this.__selectedListHandler, this);
    this.btnList.addEventListener(Events.CHANGE, this.showBoss, this);
    this.listen(GEvent.SEVEN_LOGIN_GET_UPDATE, this.__selectedListHandler);
    this.listen(GEvent.SUPREME_CARD_UPDATE, this.showCard);
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.showBoss);
    this.listen(GEvent.TALE_INFO_UPDATE, this.__taleInfoUpdateHandler);
    this.listen(GEvent.CAMP_INFO_UPDATE, this.updateStatus);
    this.listen(KsEvent.HEARTBEAT, this.__heartHandler);
  }

  override initData(): void {
    // Others fight them, too.
    CommonMsgProxy.getUiData('ShuraFrame');
    // A master is dropped if he asks for more than the normal rebirth limit and more than the
    // player has; the first one stays in any case, so the line is not emptied by this.
    // lastReached() counts in the unfiltered masBossList, so its index fits datas only while no
    // master before the chosen one is dropped.
    this.datas = App.shura.masBossList.flatMap((bossInfo, index) => {
      const { conval = 0 } = bossInfo.templateInfo ?? {};
      const isFar = conval > MaxLevel.REVOLVE_LIFE_NORMAL_LEVEL && standing.rebirth() < conval;
      return index && isFar ? [] : { bossInfo };
    });
    this.itemList.dataProvider = new ArrayCollection(this.datas);
    this.itemList.selectedIndex = lastReached();
    // The cells have no positions before the layout, so scrolling waits for its end, and once()
    // keeps later layouts from moving the line under the player.
    this.itemList.once(Events.LAYOUT_COMPLETE, this.scrollerToFirstActivateItem, this);
    this.__selectedListHandler();
    this.__taleInfoUpdateHandler();
    // Hands goBtn to STEP_2 of the lesson, which needs the button to point at.
    App.guide.execute(TYPE_BOSS_MULTI, STEP_2, this.goBtn);
  }

  /** Once, as the line stands: it begins with a whole card, and the chosen one is the last that no arrow covers. */
  private scrollerToFirstActivateItem(): void {
    const { itemList, itemScroller } = this;
    const chosen = itemList.getChildAt(itemList.selectedIndex);
    // The least scroll that shows the chosen cell clear of the arrow. With cells of 102, gaps of
    // 12, an edge of 6 and a view of 456, the fourth cell starts at 348, so this is 348 + 102 + 32
    // - 456 = 26. The first cell with x - 6 >= 26 is the second, at 120, and the line scrolls to
    // 114.
    const from = chosen ? chosen.x + chosen.width + ARROW - itemScroller.width : 0;
    const first = itemList.children.find(({ x }) => x - EDGE >= from);
    // A chosen cell that fits without scrolling leaves the line at 0, and maxScrollH keeps it from
    // running past its end.
    itemScroller.scrollH = Math.min(from > 0 && first ? first.x - EDGE : 0, itemScroller.maxScrollH);
  }

  /** The chosen boss. */
  private get boss(): CampVO | undefined {
    return this.btnList.selectedItem as CampVO | undefined;
  }

  // What is chosen

  private __selectedListHandler(): void {
    const master = this.datas[this.itemList.selectedIndex]?.bossInfo;
    if (!master) return;
    // Master 61000 and fighters 61001 and 61002 share group 61, so the thousands of the tid tie
    // them together.
    const group = App.shura.subBossList.filter(({ tid }) => groupOf(tid) === groupOf(master.tid));
    this.btnList.dataProvider = new ArrayCollection(group);
    // Preselects the hardest fighter that the player has reached, given that the group runs from
    // easy to hard. If none is reached, findLastIndex gives -1 and the first is chosen.
    this.btnList.selectedIndex = Math.max(0, group.findLastIndex(isReached));
    showPart(this.btnScroller, group.length > 1);
    showPart(this.playAdBtn, App.tavrelSDK.rewardVideo.isOpenVideAd());
    this.showCard();
    this.showBoss();
  }

  private showCard(): void {
    // The card is offered only to players without it, and only while neither the switch nor
    // hideAll() speaks against it.
    const isOffered = !App.supreme.supremeVO.isPoint && !isopen(CARD_SWITCH) && !App.funny.hideAll();
    showPart(this.activationBtn, isOffered);
    showPart(this.activationLab, isOffered);
  }

  private showBoss(): void {
    const { boss } = this;
    if (!boss) return;
    const { name = '', res, conval = 0 } = boss.templateInfo ?? {};
    showPart(this.disFallBtn, isopen(DROPS_SWITCH));
    showPart(this.disFallBtn2, SwitchHelps.isOpenLimitDrop(boss.type));
    const goods = TemplateManager.getPreviewGInfo(SPOILS, boss.tid);
    // A boss without a preview of spoils leaves the scene and the status as they were; only the
    // two drop buttons above are already up to date.
    if (!goods.length) return;
    this.preGroup.goods = goods;
    setScene(this, {
      name,
      note: Language.getString('shura_from'),
      value: turnOf(conval),
      beast: String(res || StaticData.BOSS_DEF_ID),
    });
    this.updateStatus();
  }

  // How it stands

  private updateStatus(): void {
    const { boss } = this;
    if (!boss) return;
    const { fn, bluegrade, bluetype } = boss;
    this.firstTxt.text = Language.getString('shura5', '');
    // An empty or missing name falls back to the text for nobody, because || also catches the
    // empty string.
    this.firstTxtName.text = fn || Language.getString('rank10');
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.firstTxtName, { bluegrade, bluetype });
    this.__heartHandler();
  }

  /**
   * Reckons everything that changes with the clock. It runs on each heartbeat and after updates of
   * the boss or the challenges, so it may only derive from the current state and must bear being
   * called at any time. The challenges come first because they are shown even when no boss is
   * chosen.
   */
  private __heartHandler(): void {
    this.showRestore();
    const { boss } = this;
    if (!boss) return;
    const { isPoint } = App.supreme.supremeVO;
    showPart(this.sweepBtn, isPoint);
    showPart(this.goBtn, !isPoint);
    // With atktime 1000 and the server at 990, untilBack gives 1000 - 990 + 2 = 12. At 1002 it
    // gives 0, which still counts as away; from 1003 on it is negative and the boss is back.
    this._time1 = isReached(boss) ? Math.max(0, untilBack(boss)) : 0;
    const isBack = untilBack(boss) < 0;
    // The last known life may still be 0 when the time is up, so a boss that is back is filled
    // here, in the CampVO itself, without waiting for the server.
    if (isBack && boss.h <= 0) boss.h = FULL;
    this.proBar.value = boss.h;
    this.proTxt.text = `${boss.h}%`;
    this.revivalTxt.visible = this.revivalBoard.visible = !isBack;
    this.revivalTxt.text = Language.getString('211', DateUtil.format1(this._time1));
    for (const button of [this.goBtn, this.sweepBtn]) showDue(button, isDue(boss));
  }

  private __taleInfoUpdateHandler(): void {
    const { taleNum } = App.campaign;
    // The answer has arrived, so showRestore may ask again when the next challenge falls due.
    this.hasAsked = false;
    const colour = taleNum > 0 ? Color.B_S : Color.C_S;
    this.ppTxt.textFlow = Language.getFlow('teamcopy32', colour, `${taleNum}/${TALES.most}`);
    this.__heartHandler();
  }

  private showRestore(): void {
    const { taleNum, taleTime } = App.campaign;
    const isFull = taleNum >= TALES.most;
    // With taleTime 5000 and the server at 5600, 1800 - 600 = 1200 seconds are left. Once the
    // period has passed it stays at 0, which is the signal to ask the server.
    const left = isFull ? 0 : Math.max(0, TALES.period - (App.clock.serverSecond - taleTime));
    showPart(this.restoreTxt, !isFull);
    this.restoreTxt.text = Language.getString('shura_restore', DateUtil.format1(left));
    // Without hasAsked, each heartbeat would send a request for as long as left stays 0.
    if (isFull || left || this.hasAsked) return;
    this.hasAsked = true;
    CommonMsgProxy.getUiData('ShuraFrame');
  }

  // What the player does

  /** Whoever has no challenge left is shown what brings one, if he owns it. */
  private hasTale(): boolean {
    if (App.campaign.taleNum > 0) return true;
    const bookmark = StaticData.TID_GOODS_500420001;
    if (App.goods.getGoodsCount(bookmark) > 0) App.goods.showGoodsDetailsTid(bookmark);
    else msgTip(Language.getString('215'));
    return false;
  }

  private __goHandler(): void {
    const { boss } = this;
    // The order matters: hasTale() may open the bookmark, so it comes last and is not reached for
    // a boss that the player may not fight yet.
    if (!boss || !passes(gate(() => isReached(boss), 'shura3')) || !this.hasTale()) return;
    // These are handed to enterMap rather than checked here: the boss must stand, and the player
    // must not already be on a map of this type.
    const gates = [
      gate(() => untilBack(boss) < 0, '211', DateUtil.format1(this._time1)),
      gate(() => App.scene.sceneType !== SHURA_MAP, 'turnupboss01'),
    ];
    const back = [UIConst.BOSS, SHURA_PAGE] as const;
    enterMap(boss.templateInfo?.mapid ?? 0, { gates, back, cells: StaticData.CHECK_BAG_SIZE });
  }

  private __sweepHandler(): void {
    const { boss } = this;
    if (!boss || !passes(gate(() => isReached(boss), 'shura3')) || !this.hasTale()) return;
    const now = App.clock.serverSecond;
    // After a sweep opened at 100, a tap at 103 gives 100 + 5 - 103 = 2 seconds to wait; from 105
    // on nothing is left.
    const wait = this.lastTime + SWEEP_PAUSE - now;
    if (!App.supreme.supremeVO.isPoint) {
      msgTip(Language.getString('rewardhal27'));
      SwitchHelps.openPrivilege(...POINT_CARD);
    } else if (wait > 0) msgTip(Language.getString('leisure8', wait));
    else if (App.scene.sceneType === IN_BOSS_MAP || App.scene.sceneType === SHURA_MAP)
      msgTip(Language.getString('rewardhal58'));
    else {
      // The popup finds its boss again by the map id. The pause counts from its opening, whether
      // or not the player then sends anything.
      App.ui.popup(UIConst.BOSS, ShuraCountPopUI, boss.templateInfo?.mapid);
      this.lastTime = now;
    }
  }

  /**
   * Counterpart of initBlueGroup in initView, for the same label.
   */
  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.firstTxtName);
  }

  /**
   * A page already marked as destroyed returns at once, so the guide is not told of STEP_3 again.
   */
  override dispose(): void {
    if (this.destory) return;
    super.dispose();
    App.guide.execute(TYPE_BOSS_MULTI, STEP_3);
  }
}
