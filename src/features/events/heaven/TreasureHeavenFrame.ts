/*
 * Shows the first five places of the race, the player's own score against the targets, and how
 * long the round still runs. Two streams of data meet here: the ranking comes with
 * RANK_UPDATE_DATA and is kept in `rank`, while the state of the round is read from App.activity
 * whenever TREASURE_HEAVEN is dispatched. Both end in showBoxes, because the look of a box depends
 * on the score as well as on what was taken. Opening the frame asks for fresh data and draws at
 * once what is already known.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { RankListVO, RankVO } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { HelpType } from '#core/tables/HelpType';
import { RankType } from '#core/tables/RankType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type List,
  type ProgressBar,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import './TreasureHeavenItem.ts';
import { ActivityMsgProxy } from './ActivityMsgProxy.ts';
import { boxIdOf, isClaimable, isTaken, TARGETS } from './TreasureHeavenVO.ts';

const PLACES = 5;
/**
 * Previews of the boxes are keyed by this number and the box id, as in `407_7`.
 */
const BOX = 407;
const OPEN = 'core_json.award_box_png';
const SHUT = 'core_json.award_box_grey_png';
/** Seconds between two requests of the player. */
const PAUSE = 30;

/**
 * The skin numbers these parts from 1, while TARGETS is indexed from 0. The type is a promise
 * about the ids in the skin, which nothing checks at runtime.
 */
type Boxes = Record<`boxBtn_${number}`, Button> &
  Record<`goldLab${number}`, Label> &
  Record<`boxImg_${number}`, Image> &
  Record<`getImg_${number}`, DisplayObject>;

/** A place of the race, taken or not. */
export interface Runner {
  place: number;
  /**
   * Left out when the ranking has fewer names than places; the row is still drawn.
   */
  player?: RankVO;
}

/** Who has gathered the most treasure, and the boxes that each player can win by the way. */
export class TreasureHeavenFrame extends BaseUI {
  declare ruleBtn: Button;
  declare refreshBtn: Button;
  declare timeCountLab: TimeLabel;
  declare nextRoungLab: Label;
  declare winCountProgBar: ProgressBar;
  declare myGoldLab: Label;
  declare itemGroup: List;
  private readonly runners = new ArrayCollection<Runner>();
  private rank: RankListVO | undefined;
  /**
   * So far back that the first tap on refresh passes the pause.
   */
  private refreshed = Number.NEGATIVE_INFINITY;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.itemGroup.dataProvider = this.runners;
    for (const [index, target] of TARGETS.entries())
      this.boxes[`goldLab${index + 1}`].text = NumberUtil.grouped(target);
  }

  override initEvent(): void {
    this.ruleBtn.addEventListener(Events.TOUCH_TAP, this.__ruleHandler, this);
    this.refreshBtn.addEventListener(Events.TOUCH_TAP, this.__refreshHandler, this);
    for (const [index, target] of TARGETS.entries())
      this.boxes[`boxBtn_${index + 1}`].addEventListener(Events.TOUCH_TAP, () => this.openBox(target));
    // Rankings of other types come by the same event. Without this check their score would move
    // the bar and the boxes here.
    this.listen(GEvent.RANK_UPDATE_DATA, (rank: RankListVO) => {
      if (rank.type === RankType.treasure_heaven_rank) this.showRank(rank);
    });
    this.listen(GEvent.TREASURE_HEAVEN, this.showRound);
  }

  override initData(): void {
    CommonMsgProxy.getUiData('world_drop', 1);
    RankMsgProxy.sendTreasureHeavenRank();
    CommonMsgProxy.getUiData('world_drop', 2);
    CommonMsgProxy.getUiData('small_fly_rank');
    this.showRank(App.rank.getData(RankType.treasure_heaven_rank));
    this.showRound();
  }

  private get boxes(): Boxes {
    return this as unknown as Boxes;
  }

  private get score(): number {
    return this.rank?.score ?? 0;
  }

  private showRank(rank: RankListVO | undefined): void {
    this.rank = rank;
    // The list keeps five rows whatever arrives: with two names, places 3 to 5 have no player, and
    // names after the fifth are not shown.
    this.runners.replaceAll(
      Array.from({ length: PLACES }, (_, index) => ({ place: index + 1, player: rank?.list[index] })),
    );
    // Percent of the last target, rounded down: 500 of 2000 gives 25, 1999 gives 99, and more than
    // 2000 stays at 100.
    this.winCountProgBar.value = Math.min(100, Math.floor((this.score * 100) / TARGETS[TARGETS.length - 1]));
    this.myGoldLab.textFlow = Language.getFlow('treasure07', this.score);
    this.showBoxes();
  }

  private showBoxes(): void {
    const { treasureHeavenVO: race } = App.activity;
    for (const [index, target] of TARGETS.entries()) {
      const isReached = this.score >= target;
      this.boxes[`boxImg_${index + 1}`].source = isReached ? OPEN : SHUT;
      this.boxes[`getImg_${index + 1}`].visible = isReached && isTaken(race, target);
      showDot(this.boxes[`boxBtn_${index + 1}`], isClaimable(race, target, this.score));
    }
  }

  private showRound(): void {
    const { status, endTime, rounds } = App.activity.treasureHeavenVO;
    // The status changes only with a message, so a round whose end second has passed counts as
    // over even while the status is still 1.
    const isOn = status === 1 && endTime > App.clock.serverSecond;
    const end = isOn ? endTime : 0;
    this.timeCountLab.countTo(end, {
      left: 'purchase03',
      over: 'public035',
      // Draws the state after the end without waiting for a message. When no round is on, the
      // callback does nothing, so showRound cannot start itself again and again.
      onEnd: () => isOn && this.showRound(),
    });
    // Between two waves it is not over.
    this.timeCountLab.visible = isOn;
    this.nextRoungLab.text = isOn ? '' : Language.getString(rounds === 1 ? 'treasure04' : 'treasure05');
    // Another wave has other prizes.
    this.runners.refresh();
    // Taken boxes are looked up by round, so a new round changes them even if the score stays the
    // same.
    this.showBoxes();
  }

  /**
   * A box that is not yet reached opens too, and BoxFrame receives both score and target. In wave
   * 2 the box for 1000 has the id 4 * 1 + 2 + 1 = 7. A tap on a taken box does nothing.
   */
  private openBox(target: (typeof TARGETS)[number]): void {
    const { treasureHeavenVO: race } = App.activity;
    if (race.status !== 1) msgTip(Language.getString('public035'));
    else if (!isTaken(race, target))
      GObj.create(BoxFrame).show(BOX, this.score, target, boxIdOf(race, target));
  }

  private __refreshHandler(): void {
    const now = App.clock.serverSecond;
    // After exactly 30 seconds the tap is still refused; 31 is the first that passes. A refused
    // tap leaves `refreshed` alone, so it doesn't lengthen the wait.
    if (now - this.refreshed <= PAUSE) {
      msgTip(Language.getString('treasure01', PAUSE));
      return;
    }
    this.refreshed = now;
    ActivityMsgProxy.refreshTreasure();
  }

  private __ruleHandler(): void {
    void App.ui.popupByName(UIConst.TREASUREHEAVEN, 'HelpDescFrame', HelpType.treasure);
  }
}
