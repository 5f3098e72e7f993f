import { ActivityPage, PageTime } from '#activities/ActivityPage';
import { drawTimes } from '#activities/draws/DrawPage';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { type Amount, enough } from '#core/goods/enough';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import type { PrizeRing } from '#widgets/prizes/PrizeRing';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { tellWon } from '#widgets/prizes/tellWon';
import { costOf } from './cost.ts';

/**
 * A ring with a great prize in its middle, which only a draw reaches and of which there are few. What a draw costs says
 * the activity.
 */
export abstract class TwinLotteryView extends ActivityPage {
  declare machine: PrizeRing;
  declare oneBtn: DrawButton;
  declare tenBtn: DrawButton;
  /** How many great prizes are left. */
  declare lastLab: Label;
  protected override readonly time = PageTime.DRAW;
  protected flow!: PrizeDraw<number[]>;

  /** The places of what the last draw has won. They are told once. */
  protected abstract takeWon(): number[];
  /** How many great prizes are left. */
  protected abstract readonly greatLeft: number;
  /** What a player does who has too little. */
  protected abstract lack(price: Amount): void;

  override initEvent(): void {
    super.initEvent();
    const { oneBtn, tenBtn } = this;
    this.takeWon();
    this.flow = new PrizeDraw({
      view: this,
      buttons: [oneBtn.drawBtn, tenBtn.drawBtn],
      event: GEvent.PRACTICE_FAIRY_LOTTERY,
      // Both lotteries hear the same event, and each has its own prizes.
      result: () => {
        const won = this.takeWon();
        return won.length ? won : undefined;
      },
      reveal: (places, done) => this.reveal(places, done),
    });
    this.listen(GEvent.PRACTICE_FAIRY_BIG, this.showLeft);
    this.listen(HELD_EVENTS, this.showDots);
  }

  protected override draw(record: FunnyVo): void {
    this.machine.prizes = record.bagList.flatMap((bag) => bag.getGoods()[0] ?? []);
    for (const [index, price] of costOf(record).entries())
      [this.oneBtn, this.tenBtn][index].show({
        label: Language.getString('practiceF3', index ? 10 : 1),
        goods: price,
        draw: () => this.play(index ? 10 : 1, price),
      });
    this.showLeft();
    this.showDots();
  }

  private showDots(): void {
    const { record, oneBtn, tenBtn } = this;
    if (!record) return;
    for (const [index, price] of costOf(record).entries())
      showDot([oneBtn, tenBtn][index].drawBtn, record.isProcessing && this.invites(price));
  }

  /** Whether the player has so much that a draw suggests itself. */
  protected invites(price: Amount): boolean {
    return enough(price);
  }

  private play(count: 1 | 10, price: Amount): void {
    const { record } = this;
    if (!record || this.flow.isPlay) return;
    if (record.isProcessing && !enough(price)) this.lack(price);
    else
      this.flow.start({
        gates: drawTimes(record),
        send: () => FunnyMsgProxy.sendPracticeFairy(count, record.bagList[0].id),
      });
  }

  private reveal(places: readonly number[], done: () => void): void {
    const { prizes } = this.machine;
    const goods = places.map((place): GoodsInfo => prizes[place]);
    const seen = () => {
      done();
      if (!this.stage) return;
      // Boxes that show what there is to win make room.
      DispatcherManager.dispatch(GEvent.SKIP_TO_CLOSE);
      showPrizes(goods);
    };
    this.machine.reveal(places, seen, () => tellWon(goods));
  }

  private showLeft(): void {
    this.lastLab.text = Language.getString('practiceF1', this.greatLeft);
  }
}
