/*
 * Shows a row of devils with the details of the chosen one, and lets the player seal the next, by
 * a fight on its map or from afar. All numbers come from `track`; `updateInfo` runs at the start
 * and after each listened event, rebuilds the row, then passes on to `showTabs` and `updateView`.
 * Choosing another devil repeats `updateView` alone. A subclass shows another track by replacing
 * `track`, `seal`, `events` and the texts.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { isFrameOpen } from '#core/gates/frameCheck';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { isWaiting, sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { TextKey } from '#core/text/TextTable';
import { countdown } from '#core/time/later';
import { vipNeed } from '#core/vip/vipNeed';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  parseMarkup,
  type Scroller,
  type ToggleButton,
} from '#engine';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { enterMap } from '#scene/enterMap';
import { ArrowList } from '#widgets/base/ArrowList';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { intoSight } from '#widgets/base/intoSight';
import { showPart } from '#widgets/dialogs/showPart';
import { FightAnimationFrame } from '#widgets/fights/FightAnimationFrame';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { lifeOf, powerOf } from '../core/strength.ts';
import type { DevilTrack } from './DevilTrack.ts';
import type { DevilScroll } from './FuDevilItemView.ts';
import { FuDevilMsgProxy } from './FuDevilMsgProxy.ts';
import { HEIGHTS, TRIES } from './rules.ts';

/** Devils, and the talismans that seal them one after the other. */
export class FuDevilView extends BaseUI {
  /** The other devils, while both are there. */
  declare tabGroup: DisplayObject;
  /**
   * The skin's ids are matched by these names, so a part has to be renamed in both places.
   * `declare` leaves them without an initialiser that could overwrite a part with undefined.
   */
  declare firstBtn: ToggleButton;
  declare secondBtn: ToggleButton;
  declare bodyGroup: DisplayObject;
  declare itemList: List;
  declare itemScroller: Scroller;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare dataGroup: PreviewList;
  declare limitGetGroup: DisplayObject;
  declare goodSItem: GoodsItemView;
  declare countDown: Label;
  declare numView: Label;
  declare vipNumView: Label;
  declare challengeTxt: Label;
  declare jumpBtn1: Button;
  declare jumpBtn2: Button;
  declare goBtn: Button;
  declare allClear: Label;
  declare hadGetImg: DisplayObject;
  /**
   * The chosen place, from 0 on, whereas `spoils` and `seal` count from 1.
   */
  protected currIndex = 0;
  /** The place of the one to seal next, as last drawn. */
  private next = -1;
  /**
   * Does nothing at first, so that `showTime` can call it before any countdown has run.
   */
  private stopTime = () => {};

  protected get track(): DevilTrack {
    return App.fuDevil.first;
  }

  /** Opens again after a fight. */
  protected readonly screen: string = UIConst.FU_DEVIL;

  /** Events after which the devils stand otherwise. The first one answers a seal from afar. */
  protected readonly events: readonly [string, ...string[]] = [GEvent.FU_DEVIL_RETURN];

  /**
   * Takes the place from 1 on. A subclass that sends another request must also put the event that
   * answers it into `events`.
   */
  protected seal(chapter: number): void {
    FuDevilMsgProxy.fuDevilSend(chapter);
  }

  override initView(): void {
    this.jumpBtn1.label = Language.getString(this.chargeText);
    new ArrowList({ scroller: this.itemScroller, back: this.leftBtn, on: this.rightBtn });
  }

  override initEvent(): void {
    this.onTap(this.firstBtn, () => this.turnTo(UIConst.FU_DEVIL));
    this.onTap(this.secondBtn, () => this.turnTo(UIConst.FU_DEVIL_NEW));
    this.onTap(this.goBtn, this.__goBtnClickHandler);
    this.onTap(this.jumpBtn1, () => SwitchHelps.openRecharge());
    this.onTap(this.jumpBtn2, () => SwitchHelps.openVipView());
    // Scrolling waits for the first layout, because the cells have no places to scroll to before
    // it.
    this.itemList.once(Events.LAYOUT_COMPLETE, () => intoSight(this.itemScroller, this.itemList));
    this.itemList.addEventListener(Events.CHANGE, this.__selectedHandler, this);
    // VIP grade and power are listened to as well, since they decide the button's label, the
    // colours and the dots without any change to the devils.
    this.listen([...this.events, GEvent.VIP_INFO_UPDATE, GEvent.TOTAL_FIGHT_CHANGE], this.updateInfo);
  }

  override initData(): void {
    this.updateInfo();
  }

  private turnTo(screen: string): void {
    // The tab of the open screen opens nothing; `showTabs` sets both toggles from `screen` again,
    // which undoes a flip by the tap.
    if (screen === this.screen) this.showTabs();
    else App.ui.open(screen);
  }

  private showTabs(): void {
    const { fuDevil, funny } = App;
    // Tabs need all three: a devil left in the first track, a running activity and an open frame
    // for it. Otherwise there is just one screen worth showing.
    const areBoth =
      !!fuDevil.first.current && !!funny.fuDevilVo?.isExist && isFrameOpen(UIConst.FU_DEVIL_NEW);
    showPart(this.tabGroup, areBoth);
    // The body moves down by exactly what the frame gains in height, so its own height stays the
    // same with and without tabs.
    this.bodyGroup.top = areBoth ? HEIGHTS[1] - HEIGHTS[0] : 0;
    this.height = HEIGHTS[areBoth ? 1 : 0];
    this.firstBtn.selected = this.screen === UIConst.FU_DEVIL;
    this.secondBtn.selected = !this.firstBtn.selected;
    showDot(this.firstBtn, fuDevil.first.isDue);
    showDot(this.secondBtn, fuDevil.second.isDue);
  }

  /** Turns to the devil that is to be sealed next. Until it is another one, the player's own choice stays. */
  private updateInfo(): void {
    const scrolls = this.track
      .bosses()
      .map((bossInfo, index): DevilScroll => ({ bossInfo, index: index + 1 }));
    this.itemList.dataProvider = new ArrayCollection(scrolls);
    // Once all are sealed the checkpoint lies one past the end: 10 of 10 gives place 9. An empty
    // list gives -1, which equals the initial `next`, so `currIndex` stays 0 and `updateView`
    // finds no boss.
    const next = Math.min(this.track.getCheckpoint(), scrolls.length - 1);
    const isOther = next !== this.next;
    this.next = next;
    // A mere change of power or VIP grade leaves `next` alone, so the row neither jumps nor
    // scrolls away from what the player is looking at.
    if (isOther) this.currIndex = next;
    this.itemList.selectedIndex = this.currIndex;
    if (isOther) intoSight(this.itemScroller, this.itemList);
    this.showTabs();
    this.updateView();
  }

  private __selectedHandler(): void {
    this.currIndex = this.itemList.selectedIndex;
    this.updateView();
  }

  // The chosen one

  private updateView(): void {
    const { track, currIndex } = this;
    const boss = track.bosses()[currIndex];
    if (!boss) return;
    const cleared = track.getCheckpoint();
    // A checkpoint of 3 means that places 0 to 2 are sealed, 3 is next and 4 has to wait.
    const isCleared = cleared > currIndex;
    setScene(this, {
      name: boss.name,
      note: Language.getString(isCleared ? 'devil_sealed' : 'devil_free'),
      value: currIndex + 1,
      beast: String(boss.res || StaticData.BOSS_DEF_ID),
    });
    this.dataGroup.goods = TemplateManager.getPreviewGInfoByKey(track.spoils(currIndex + 1));
    // `limited` counts from 0 and `spoils` from 1, hence the different arguments for the same
    // devil. Just the first of the goods is shown.
    this.goodSItem.data = TemplateManager.getPreviewGInfoByKey(track.limited(currIndex))[0] ?? null;
    this.numView.text = NumberUtil.goodsCount(powerOf(boss));
    this.numView.textColor = standing.power() >= powerOf(boss) ? Color.B : Color.C;
    this.vipNumView.text = Language.getString('devil_vip', track.getNowClearBossVipCond());
    showPart(this.vipNumView, !isCleared);
    this.showTries();
    const { isOver } = this;
    this.showWays(!isOver && cleared === currIndex);
    // Once all are sealed there is nobody left to challenge.
    const mayFight = !isOver && !!track.current;
    showPart(this.challengeTxt, mayFight);
    // Has to come after `showTries`, which may just have shown this button.
    if (!mayFight) showPart(this.jumpBtn2, false);
    // The opposite of the condition for `goBtn`, as both lie at the bottom of the body. With
    // everything sealed no place equals the checkpoint, so each devil shows its text.
    showPart(this.allClear, isOver || cleared !== currIndex);
    const state = isCleared ? this.clearedText : 'devil_later';
    this.allClear.text = Language.getString(isOver ? 'public035' : state);
    showPart(this.hadGetImg, cleared >= track.getAllCheckPointNum());
    this.showTime();
  }

  /** These devils are gone, and can't be sealed any more. */
  protected get isOver(): boolean {
    return false;
  }

  protected readonly clearedText: TextKey = 'devil_done';
  protected readonly chargeText: TextKey = 'devil_charge';

  private showTries(): void {
    const { track } = this;
    const unlimited = track.getunlimitedChallgeNum();
    const left = track.getHaveChallengeNum();
    const isFree = standing.vip() >= unlimited;
    this.jumpBtn2.label = Language.getString('fu_devil_1', unlimited);
    // Offered to those below the grade for unlimited challenges, as long as `vipNeed` reports
    // something missing and the platform doesn't hide it.
    showPart(this.jumpBtn2, !isFree && !!vipNeed(unlimited)?.missing && !WxGameUtil.isHideInIOS());
    const colour = left > 0 ? Color.B_S : Color.C_S;
    this.challengeTxt.textFlow = parseMarkup(
      isFree ? Language.getString('fu_devil_3') : Language.getString('fu_devil_2', colour, left, TRIES),
    );
  }

  /** What the player can do about the next one. */
  private showWays(isNext: boolean): void {
    const { track } = this;
    const isStrong = standing.power() >= track.getNowChallgeBossCapCond();
    const isSpared = standing.vip() >= track.getNowClearBossVipCond();
    // The order follows the tap handler: a sufficient VIP grade goes before power, so a player
    // with both seals from afar instead of fighting.
    const label = isSpared ? 'demonsuptower25' : isStrong ? '37' : 'output3';
    this.goBtn.label = Language.getString(label);
    // Whoever is too weak is led to what makes him stronger at once.
    showPart(this.goBtn, isNext && (isSpared || isStrong || !WxGameUtil.isHideInIOS()));
    showPart(this.jumpBtn1, isNext && !isSpared && !WxGameUtil.isHideInIOS());
    showDot(this.goBtn, track.isDue);
  }

  /** What drops for a while only those have who aren't sealed yet. */
  private showTime(): void {
    // The old countdown must end first, or it would go on writing into the same label beside the
    // new one.
    this.stopTime();
    const isSealed = this.track.getCheckpoint() > this.currIndex;
    // An end of 0 lies before any server second, which hides the group for a sealed devil.
    const end = isSealed ? 0 : this.track.getLimitDropEndTime();
    showPart(this.limitGetGroup, end > App.clock.serverSecond);
    const write = (left: number) => {
      this.countDown.text = Language.getString('fu_devil_4', DateUtil.formatDateBySec4(left));
    };
    this.stopTime = countdown(this, end, write, () => showPart(this.limitGetGroup, false));
  }

  // The fight

  private __goBtnClickHandler(): void {
    // Acts on the next devil, not on `currIndex`; the two agree because `showWays` hides the
    // button for every other choice.
    const { track } = this;
    const boss = track.current;
    // On a slow line the last victory doesn't count yet, and the next fight would be for the same prizes.
    if (isWaiting(this) || !boss || !App.scene.isCanSwitc()) return;
    const isSpared = standing.vip() >= track.getNowClearBossVipCond();
    // Weakness is checked before the tries: a player who lacks both is led to recharging and gets
    // no message about challenges. Past this line he is strong enough or spared.
    if (!isSpared && standing.power() < track.getNowChallgeBossCapCond()) SwitchHelps.openRecharge();
    else if (!track.hasTry) msgTip(Language.getString('boss4'));
    else if (isSpared) this.sealFromAfar(boss);
    else enterMap(boss.mapid ?? 0, { back: [this.screen], cells: StaticData.CHECK_BAG_SIZE });
  }

  private sealFromAfar(boss: BossTemp): void {
    const { track } = this;
    // With a checkpoint of 4 this is 5, so the reward joins `spoils(5)` and, while the rush lasts,
    // `limited(4)`.
    const chapter = track.getCheckpoint() + 1;
    const isRush = track.getLimitDropEndTime() > App.clock.serverSecond;
    // A key without a preview adds nothing; the others are joined by the bar into one reward text.
    const reward = [track.spoils(chapter), ...(isRush ? [track.limited(chapter - 1)] : [])]
      .flatMap((key) => TemplateManager.getPreviewByKey(key) ?? [])
      .join('|');
    // Nothing is sent here: the animation receives the request as a callback. `sendOnce` gets the
    // same view that `isWaiting` asks about in the tap handler.
    const won = () => sendOnce(this, () => this.seal(chapter), this.events);
    const beast = String(boss.res ?? '');
    FightAnimationFrame.show(boss.name, powerOf(boss), lifeOf(boss), reward, won, this, undefined, beast);
  }
}
