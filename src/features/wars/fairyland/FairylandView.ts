/*
 * Runs the screen on which a player picks a kind of battle, sees the opening hours and matches
 * left, and starts or cancels a search. The choice and the state of the search live in
 * App.fairyland, while the view keeps what it derives from them. Events bring in new codes, counts
 * and seconds, and each redraws its part. A press on the start button passes through refusal(),
 * which relies on isStart as the last updateTime() left it, and then goes out through
 * FairylandMsgProxy.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { HelpType } from '#core/tables/HelpType';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type ToggleButton, ToggleButtonGroup } from '#engine';
import { anyRed } from '#redpoint/anyRed';
import { SceneType } from '#scene/SceneType';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots, showDot } from '#widgets/base/dots';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { HelpDescFrame } from '#widgets/tips/help/HelpDescFrame';
import { FairylandMsgProxy } from './FairylandMsgProxy.ts';
import './parts.ts';
import { FairylandRankPopUi } from './popups/FairylandRankPopUi.ts';
import { FairylandRewardPopUi } from './popups/FairylandRewardPopUi.ts';
import { hoursAt, isIdle, isSearching, Kind, matchRules, Op, SEATS } from './rules.ts';
import type { SeatRow } from './SeatRow.ts';

/**
 * With the answer given here flash battles are not open, so hasForm is false for Kind.FLASH and a
 * press is refused.
 */
const flash = neighbour('flash', { isShowFlashBtn: (): boolean => false });

const RED = 0xff7a6a;
const BLUE = 0x6fb1ff;
/** Seconds between two presses. */
const REST = 5;

/** Looks for a match of two camps, and shows who has come. */
export class FairylandView extends BaseUI {
  declare battleBtn1: ToggleButton;
  declare battleBtn2: ToggleButton;
  declare timeLab: Label;
  declare countLab: Label;
  declare rewardList: PreviewList;
  declare redSeats: SeatRow;
  declare blueSeats: SeatRow;
  declare elapsedLab: Label;
  declare gatheredLab: Label;
  declare startBtn: Button;
  declare scoreBtn: Button;
  declare rewardBtn: Button;
  declare helpBtn: Button;
  private readonly count = matchRules().daily;
  private readonly kinds = new ToggleButtonGroup();
  /**
   * The server second from which a new search may be started; refusal() moves it on, and 0 lets
   * the first press through.
   */
  private doTime = 0;
  /**
   * Written by updateTime() and read by refusal(), so a press is judged by the state of the last
   * redraw.
   */
  private isStart = false;
  private currTemp: BossTemp | undefined;

  override initView(): void {
    this.redSeats.color = RED;
    this.blueSeats.color = BLUE;
    // The order counts: the first button gets index 0 and the second index 1, and the kind is that
    // index plus 1.
    for (const button of [this.battleBtn1, this.battleBtn2]) this.kinds.addToggleButton(button);
  }

  override initEvent(): void {
    const { fairyland } = App;
    this.onTap(this.startBtn, () => this.__startHandler());
    this.onTap(this.scoreBtn, () => App.ui.popup(UIConst.FAIRYLAND, FairylandRankPopUi));
    this.onTap(this.rewardBtn, () => App.ui.popup(UIConst.FAIRYLAND, FairylandRewardPopUi));
    this.onTap(this.helpBtn, () =>
      App.ui.popup(UIConst.FAIRYLAND, HelpDescFrame, null, HelpType.FAIRYLAND_DESC),
    );
    // An invasion can't be picked here, so a kind left over from one becomes a plain battle before
    // the index is derived from it.
    if (fairyland.curType === Kind.INVASION) fairyland.curType = Kind.BATTLE;
    this.kinds.selectedIndex = fairyland.curType - 1;
    // Attached after the index is set, so the first selection can't reach __kindHandler().
    this.kinds.addEventListener(Events.CHANGE, this.__kindHandler, this);
    dots(this, {
      on: this.rewardBtn,
      rule: anyRed('checkFairylandTaskRedPoint'),
      events: [GEvent.FAIRYLAND_REWARD_INFO, GEvent.TASK_FAIRYLAND_UPDATE],
    });
    this.listen(GEvent.FAIRYLAND_CODE_UPDATE, this.updateCode);
    this.listen(GEvent.FAIRYLAND_INFO_UPDATE, this.updateCount);
    this.listen(KsEvent.HEARTBEAT, this.updateTime);
  }

  override initData(): void {
    setScene(this, {
      name: Language.getString('fairyland_banner'),
      note: Language.getString('fairyland_note'),
      value: '',
      relic: 'banners',
    });
    this.currTemp = App.fairyland.getMapTem();
    this.updateCode();
    this.updateCount();
    this.updatePreview();
    this.updateTime();
  }

  override dispose(): void {
    // A second call ends here, so the toggle group is disposed once.
    if (this.disposed) return;
    this.kinds.dispose();
    super.dispose();
  }

  // What it shows

  private updateTime(): void {
    const now = App.clock.serverSecond;
    const { start, end } = hoursAt(now);
    // The first second belongs to the opening hours, the last one doesn't. With start 1000 and end
    // 1600, second 900 shows 100 until the start, second 1000 shows 600 until the end, and at 1600
    // this is false.
    this.isStart = start <= now && end > now;
    this.timeLab.text = this.isStart
      ? Language.getString('fairysland10', DateUtil.format1(end - now))
      : Language.getString('fairysland9', DateUtil.format1(start - now));
    const { fairyland, scene } = App;
    const isGrown = standing.chapter() >= StaticData.FAIRYLAND_CH && fairyland.checkTurnupNum();
    const isReady = this.isStart && isGrown && this.hasForm && fairyland.mayMatch;
    // The dot calls for a press, so it goes out once a search has begun.
    showDot(this.startBtn, isReady && isIdle(fairyland.code));
    // While a search runs the button keeps its normal look even if the player is no longer ready,
    // because a press then means to cancel.
    this.startBtn.skinState = isReady || isSearching(fairyland.code) ? undefined : 'later';
    this.elapsedLab.text = scene.isMatching ? Language.getString('fairysland7', fairyland.searched) : '';
    this.updateSeats();
  }

  /** Flash battles are fought in another form. */
  private get hasForm(): boolean {
    return App.fairyland.curType !== Kind.FLASH || flash.isShowFlashBtn();
  }

  private updateSeats(): void {
    const { fairylandMn } = App.fairyland;
    // The number may be left from an earlier search, so it counts for nothing unless one is
    // running.
    const found = App.scene.isMatching ? fairylandMn : 0;
    this.gatheredLab.text = Language.getString('public055', found, SEATS);
    // They come to both sides in turn.
    this.redSeats.show(Math.ceil(found / 2));
    // The halves add up to the whole: with 7 found, red lights 4 places and blue 3.
    this.blueSeats.show(Math.floor(found / 2));
  }

  private updateCode(): void {
    const { code } = App.fairyland;
    // Any code that is neither idle nor searching leaves the label as it was.
    if (isIdle(code)) this.startBtn.label = Language.getString('fairysland5');
    else if (isSearching(code)) {
      App.scene.mapType = SceneType.FAIRYLAND;
      this.startBtn.label = Language.getString('fairysland6');
    }
    // The dot and the look of the button depend on the code too, so they are renewed here and not
    // left until the next heartbeat.
    this.updateTime();
  }

  private updateCount(): void {
    const { fairylandCount } = App.fairyland;
    const color = fairylandCount > 0 ? Color.B_S : Color.C_S;
    this.countLab.textFlow = Language.getFlow('fairysland1', color, fairylandCount, this.count);
    this.updateSeats();
  }

  private updatePreview(): void {
    const key = `592_${App.fairyland.curType}`;
    // A kind without a preview keeps the list that was shown before.
    if (TemplateManager.getPreviewByKey(key)) this.rewardList.previewKey = key;
  }

  // What the player does

  private __kindHandler(): void {
    const { fairyland, scene } = App;
    const chosen = this.kinds.selectedIndex + 1;
    // Putting the index back below makes both equal again, so a change event raised by that ends
    // here.
    if (chosen === fairyland.curType) return;
    // The running search is for the old kind, so the toggle jumps back to it and curType stays.
    if (scene.isMatching) {
      this.kinds.selectedIndex = fairyland.curType - 1;
      msgTip(Language.getString('fairysland36'));
      return;
    }
    fairyland.curType = chosen;
    this.updatePreview();
    this.updateTime();
  }

  private __startHandler(): void {
    const { fairyland } = App;
    // Asked once for each press, since refusal() also starts the rest between presses.
    const refusal = this.refusal();
    if (refusal) msgTip(refusal);
    // A search that goes on holds the player here, but he may end it.
    if (refusal !== undefined || !(App.scene.isMatching || App.scene.isCanSwitc(true, SceneType.FAIRYLAND)))
      return;
    // The seats start empty again for the new search. The kind is noted in myType, which the map
    // reads later for its waiting time and its question on leaving.
    fairyland.fairylandMn = 0;
    fairyland.myType = fairyland.curType;
    const operation = isSearching(fairyland.code) ? Op.CANCEL : Op.START;
    FairylandMsgProxy.sendFairylandMatchingInfo(operation, fairyland.myType);
    fairyland.isGo = !fairyland.isGo;
  }

  /** Why the press comes to nothing, in words. */
  private refusal(): string | undefined {
    // The first check that fails gives the text, and undefined means that the press may go on.
    const { fairyland } = App;
    const now = App.clock.serverSecond;
    if (!this.currTemp || !fairyland.checkTurnupNum()) return Language.getString('food15');
    if (!this.isStart) return Language.getString('public036');
    if (fairyland.checkTime > now) return Language.getString('fairysland29', fairyland.checkTime - now);
    // A press at second 100 sets doTime to 105, so presses from 101 to 104 are refused and one at
    // 105 passes. A running search skips this check and can be cancelled at once.
    if (this.doTime > now && !isSearching(fairyland.code))
      return Language.getString('fairysland37', this.doTime - now);
    // Set before the last two checks, so a press that fails for want of matches or form costs the
    // rest as well, and so does a cancel.
    this.doTime = now + REST;
    if (fairyland.fairylandCount <= 0) return Language.getString('26');
    return this.hasForm ? undefined : Language.getString('fairysland28');
  }
}
