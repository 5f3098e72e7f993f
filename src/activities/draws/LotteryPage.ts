import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { type Amount, enough } from '#core/goods/enough';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { showDot } from '#widgets/base/dots';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import type { PrizeRing } from '#widgets/prizes/PrizeRing';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { tellWon } from '#widgets/prizes/tellWon';
import { ActivityPage, PageTime } from '../ActivityPage.ts';
import type { FunnyVo } from '../FunnyVo.ts';
import { drawTimes } from './DrawPage.ts';

/** Goods that a lottery has won, and which great prizes are left: by activity, then by bag. */
export interface ParallelState {
  bagList: { tid: number; count: number }[];
  greatAward: Record<string, Record<number, number> | undefined>;
}

declare module '../FunnyManager.ts' {
  interface FunnyRecords {
    paralLellotteryVo: ParallelState;
  }
}

/**
 * A ring of prizes, drawn from once or ten times for a price that its activity names. All lotteries hear the same event,
 * and each has its own prizes.
 */
export abstract class LotteryPage extends ActivityPage {
  declare machine: PrizeRing;
  declare oneBtn: DrawButton;
  declare tenBtn: DrawButton;
  protected override readonly time = PageTime.DRAW;
  protected flow!: PrizeDraw<number[]>;

  /** What one draw costs, and what ten do. */
  protected abstract costsOf(record: FunnyVo): readonly [one: Amount, ten: Amount];
  protected abstract send(count: 1 | 10, bag: number): void;

  override initEvent(): void {
    super.initEvent();
    const { oneBtn, tenBtn } = this;
    this.takeWon();
    this.flow = new PrizeDraw({
      view: this,
      buttons: [oneBtn.drawBtn, tenBtn.drawBtn],
      event: GEvent.PRACTICE_FAIRY_LOTTERY,
      result: () => {
        const won = this.takeWon();
        return won.length ? won : undefined;
      },
      reveal: (places, done) => this.reveal(places, done),
    });
    this.listen(HELD_EVENTS, this.showDots);
  }

  protected override draw(record: FunnyVo): void {
    this.machine.prizes = record.bagList.flatMap((bag) => bag.getGoods()[0] ?? []);
    for (const [index, price] of this.costsOf(record).entries())
      [this.oneBtn, this.tenBtn][index].show({
        label: Language.getString('practiceF3', index ? 10 : 1),
        goods: price,
        waits: !record.isProcessing,
        draw: () => this.play(index ? 10 : 1, price),
      });
    this.showDots();
  }

  /** The places of what the last draw has won. They are told once. */
  protected takeWon(): number[] {
    const state = App.funny.paralLellotteryVo;
    const won = state.bagList.map(({ tid, count }) =>
      this.machine.prizes.findIndex((goods) => goods.tid === tid && goods.count === count),
    );
    state.bagList = [];
    return won.filter((place) => place >= 0);
  }

  /** Whether the player has so much that a draw suggests itself. */
  protected invites(price: Amount): boolean {
    return enough(price);
  }

  /** What a player does who has too little. */
  protected lack(_price: Amount): void {
    SwitchHelps.openRecharge();
  }

  private showDots(): void {
    const { record, oneBtn, tenBtn } = this;
    if (!record) return;
    for (const [index, price] of this.costsOf(record).entries())
      showDot([oneBtn, tenBtn][index].drawBtn, record.isProcessing && this.invites(price));
  }

  private play(count: 1 | 10, price: Amount): void {
    const { record } = this;
    if (!record || this.flow.isPlay) return;
    if (record.isProcessing && !enough(price)) this.lack(price);
    else
      this.flow.start({
        gates: drawTimes(record),
        send: () => this.send(count, record.bagList[0].id),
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
}
