/*
 * Shows the niches of the tomb and lets the player fill them, draw once or ten times, and open the
 * boxes earned by drawing. The record is the source for all of it: draw() puts goods, prices and
 * dots in place from it. A tap on a draw button goes through play() to the PrizeDraw, which sends
 * the request, and the finds come back as an event that makes the board reveal them. Changes in
 * held goods refresh only the dots, and changes in the activities the box.
 */
import { ActivityPage, PageTime } from '#activities/ActivityPage';
import { hasVacancy } from '#activities/choices/choices';
import { drawTimes } from '#activities/draws/DrawPage';
import { goodsOf } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { gate } from '#core/gates/passes';
import type { Cost } from '#core/goods/enough';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { rewardSteps } from '#core/growth/rewardSteps';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { StepBox } from '#widgets/gifts/StepBox';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import type { FlashBoard } from '#widgets/prizes/FlashBoard';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { tellWon } from '#widgets/prizes/tellWon';
import { freeDraws, keysOf, nichesOf, tombBoxes } from './activities.ts';
import type { TombFind } from './TreasureTombMsgProxy.ts';
import { TreasureTombPopUi } from './TreasureTombPopUi.ts';
import { TreasureTombRatioPopUi } from './TreasureTombRatioPopUi.ts';
import { TreasureTombRecordPopUi } from './TreasureTombRecordPopUi.ts';

/** By so much the niches of each tier are smaller than those above. */
const SMALLER = 0.1;

/** A tomb full of niches. What stands in them is up to the player; a torch finds out what he takes home. */
export class TreasureTombView extends ActivityPage {
  declare machine: FlashBoard;
  declare oneBtn: DrawButton;
  declare tenBtn: DrawButton;
  declare changeBtn: Button;
  declare recordBtn: Button;
  declare rateBtn: Button;
  /** The next box for those who draw often. */
  declare stepBox: StepBox;
  protected override readonly time = PageTime.SALE;
  private flow!: PrizeDraw<TombFind[]>;

  override initEvent(): void {
    super.initEvent();
    const { machine, oneBtn, tenBtn, changeBtn, recordBtn, rateBtn } = this;
    machine.completeSkin();
    this.flow = new PrizeDraw<TombFind[]>({
      view: this,
      buttons: [oneBtn.drawBtn, tenBtn.drawBtn],
      event: GEvent.TREASURE_TOMB_LOTTOR,
      // The board gets the places to light up, and the goods are prepared apart from them. When
      // the reveal is over, done() comes before the prizes are shown, so the draw is finished by
      // the time their window opens.
      reveal: (finds, done) => {
        const goods = finds.map(({ item, count }) => goodsOf(item, count));
        const places = finds.map(({ index }) => index);
        const seen = () => {
          done();
          showPrizes(goods);
        };
        machine.reveal(places, seen, () => tellWon(goods));
      },
    });
    this.listen(HELD_EVENTS, this.showDots);
    this.listen(GEvent.FUNNY_USER_UPDATE, this.showBox);
    // Cells count from 0, places from 1. Only an empty cell answers the tap, so a filled niche is
    // changed by the button instead.
    for (const [index, cell] of machine.itemsList.entries())
      cell.addEventListener(Events.TOUCH_TAP, () => !cell.goodsData && this.choose(index + 1));
    changeBtn.addEventListener(Events.TOUCH_TAP, () => this.choose());
    recordBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, TreasureTombRecordPopUi));
    rateBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, TreasureTombRatioPopUi));
  }

  protected override draw(record: FunnyVo): void {
    // Niches beyond the cells of the board are skipped.
    for (const [index, { tier, goods }] of nichesOf(record).entries()) {
      const cell = this.machine.itemsList[index];
      if (!cell) continue;
      // Tier 1 keeps its full size, tier 3 gets 0.8. A cell 100 wide going from 1 to 0.8 moves
      // right by 100 * 0.2 / 2 = 10; drawn again, the scales are equal and it moves by 0.
      const scale = 1 - (tier - 1) * SMALLER;
      // Around its middle, however often it is drawn.
      cell.x += (cell.width * (cell.scaleX - scale)) / 2;
      cell.y += (cell.height * (cell.scaleY - scale)) / 2;
      cell.scaleX = cell.scaleY = scale;
      cell.goodsData = goods;
      // The niche behind an empty one invites to fill it.
      cell.alpha = goods ? 1 : 0;
    }
    const free = freeDraws(record);
    for (const [button, count, keys] of this.draws(record)) {
      // Free draws count only for the single draw; its price is then left empty, while ten always
      // cost keys.
      const isFree = count === 1 && free > 0;
      button.show({
        label: isFree
          ? Language.getString('tomb_free', free)
          : Language.getString(count === 1 ? 'optional_grand7' : 'optional_grand8'),
        goods: isFree ? '' : `${record.p1},${keys}`,
        // First the empty niches are filled.
        waits: !record.isProcessing || hasVacancy(record),
        draw: (price) => this.play(count, price),
      });
    }
    this.showDots();
    this.showBox();
  }

  /**
   * Pairs each button with its count and its keys, so that prices and dots cannot drift apart.
   */
  private draws(record: FunnyVo) {
    const [one, ten] = keysOf(record);
    return [
      [this.oneBtn, 1, one],
      [this.tenBtn, 10, ten],
    ] as const;
  }

  private showDots(): void {
    const { record } = this;
    if (!record) return;
    // No dot invites to draw while a niche is empty; the dot on the change button takes its place.
    const isReady = record.isProcessing && !hasVacancy(record);
    const held = heldCount(Number(record.p1));
    for (const [button, count, keys] of this.draws(record))
      showDot(button.drawBtn, isReady && held + (count === 1 ? freeDraws(record) : 0) >= keys);
    showDot(this.changeBtn, record.isProcessing && hasVacancy(record));
  }

  /**
   * The progress is read from the first box and compared with what each box needs, passing over
   * those already done. With no box left the part is hidden, and its data stays untouched.
   */
  private showBox(): void {
    const bags = App.funny.running(tombBoxes)[0]?.bagList ?? [];
    const { next } = rewardSteps(
      bags.map(({ totalFinish }) => totalFinish),
      bags[0]?.haveFinish ?? 0,
      (index) => bags[index].status === BagStatus.DONE,
    );
    showPart(this.stepBox, !!next);
    if (!next) return;
    const { index, need } = next;
    this.stepBox.data = {
      ...next,
      rewards: {
        preview: () => bags[index].getGoods(),
        claim: () => PlayerMsgProxy.sendGetActReward(bags[index].id),
        answer: [GEvent.FUNNY_USER_UPDATE],
        // Worked out on each call from the box itself: at 27 of 30 it says 3 more, and from 30 on
        // it is empty.
        label: () => {
          const left = need - bags[index].haveFinish;
          return left > 0 ? Language.getString('tomb_more', left) : '';
        },
      },
    };
  }

  /**
   * Closed while a draw is playing, so that the niches do not change under the finds being
   * revealed. Without a place the popup opens for the choice as a whole.
   */
  private choose(place?: number): void {
    if (this.record && !this.flow.isPlay) App.ui.popup(null, TreasureTombPopUi, null, this.record, place);
  }

  /**
   * The gates look at the time and at the niches once more on the tap, since each niche must hold
   * real goods before keys are spent.
   */
  private play(count: 1 | 10, price: Cost): void {
    const { record } = this;
    if (!record) return;
    this.flow.start({
      gates: [
        ...drawTimes(record),
        gate(() => nichesOf(record).every(({ goods }) => goods), 'optionalbuy12'),
      ],
      price,
      prizes: StaticData.CHECK_BAG_SIZE,
      // The request names the first bag of the record, whichever niches are filled; the answer
      // tells which of them were hit.
      send: () => FunnyMsgProxy.sendTreasireTomb(record.bagList[0].id, count),
    });
  }
}
