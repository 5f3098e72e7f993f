/*
 * Shows the willow's prizes, sends draws and plays what comes back. `getLucky` checks the price
 * and hands the request to `flow`, which calls `reveal` with the prizes won. While `flow` is
 * playing, `draw` does nothing, and `settled` draws the page again afterwards. Wishing, the
 * rewards for draws and the preview open in windows of their own.
 */
import { ActivityPage, PageTime } from '#activities/ActivityPage';
import { drawTimes } from '#activities/draws/DrawPage';
import { goodsOf } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { gate } from '#core/gates/passes';
import { enough } from '#core/goods/enough';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import type { Button, Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { CardDrawEffect } from '#widgets/prizes/CardDrawEffect';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import type { FlashBoard } from '#widgets/prizes/FlashBoard';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { tellWon } from '#widgets/prizes/tellWon';
import { Op, wishGoods, wishOf } from './activities.ts';
import type { Won } from './YokaMsgProxy.ts';
import { YokaPvwPopUi } from './YokaPvwPopUi.ts';
import { YokaRewardPopUi } from './YokaRewardPopUi.ts';
import { YokaScorePopUi } from './YokaScorePopUi.ts';

/** So many prizes come as cards, unless the player skips these wherever there are any. */
const TEN = 10;
const dish = neighbour('wealthDish', { skipTenEffect: false as boolean });

/** A willow full of prizes. In its middle hangs what the player has wished for. */
export class YokaView extends ActivityPage {
  declare machine: FlashBoard;
  declare oneBtn: DrawButton;
  declare tenBtn: DrawButton;
  declare wishLab: Label;
  declare wishBtn: Button;
  declare scoreBtn: Button;
  declare previewBtn: Button;
  protected override readonly time = PageTime.DRAW;
  private flow!: PrizeDraw<readonly Won[]>;

  override initEvent(): void {
    super.initEvent();
    // `draw` asks `flow` whether it plays, so this must be set before the first record is drawn.
    this.flow = new PrizeDraw<readonly Won[]>({
      view: this,
      buttons: this.draws.map(([button]) => button.drawBtn),
      event: GEvent.YOKA_LUCKY,
      reveal: (won, done) => this.reveal(won, done),
      settled: () => this.record && this.draw(this.record),
    });
    // Dots depend on what is held as well as on the record, so they follow both without drawing
    // the whole page.
    this.listen([...HELD_EVENTS, GEvent.FUNNY_USER_UPDATE], this.showDots);
    this.onTap(this.wishBtn, () => App.ui.popup(null, YokaRewardPopUi, this.record));
    this.onTap(this.scoreBtn, () => App.ui.popup(null, YokaScorePopUi));
    this.onTap(this.previewBtn, () => App.ui.popup(null, YokaPvwPopUi));
  }

  /** What was won stays in sight until the lights have found it. */
  protected override draw(record: FunnyVo): void {
    if (this.flow.isPlay) return;
    const wish = wishOf(record);
    // Each bag gives its first goods, and an empty bag gives no place at all.
    const [first, ...others] = record.bagList.flatMap((bag) => bag.getGoods()[0] ?? []);
    // The wish hangs in the place of the first bag, with its own count. Without a wish that bag's
    // own goods hang there.
    this.machine.prizes = [wish ? wishGoods(record, wish) : first, ...others];
    this.wishLab.text = Language.getString(wish ? 'yoka_wish' : 'yoka4');
    this.wishBtn.label = Language.getString(wish ? 'yoka_change' : 'yoka6');
    this.wishBtn.kind = wish ? 'small' : 'smallPrimary';
    for (const [button, count] of this.draws)
      button.show({
        label: Language.getString('funny10', count),
        goods: `${record.p1},${count}`,
        waits: !record.isProcessing,
        draw: () => this.getLucky(count),
      });
    this.showDots();
  }

  private get draws() {
    return [
      [this.oneBtn, 1],
      [this.tenBtn, 10],
    ] as const;
  }

  private showDots(): void {
    const { record } = this;
    // Outside the running time nothing counts as held, which puts out the dots for drawing and
    // wishing.
    const held = record?.isProcessing ? heldCount(Number(record.p1)) : 0;
    const hasWish = !!record && wishOf(record) > 0;
    // With a wish and 4 ribbons the single draw has a dot and the ten don't. Without a wish the
    // dot moves to the wish button, because no draw can start before that.
    for (const [button, count] of this.draws) showDot(button.drawBtn, hasWish && held >= count);
    showDot(this.wishBtn, !hasWish && held > 0);
    showDot(this.scoreBtn, !!App.funny.yokaScoreVo?.hasReceiveBag);
  }

  private getLucky(count: number): void {
    const { record } = this;
    if (!record) return;
    const price = `${record.p1},${count}`;
    // Too few ribbons lead to the window that tells where they come from, before any gate is
    // tried.
    if (!enough(price)) {
      OutputAlert.show(Number(record.p1));
      return;
    }
    // The server refuses a draw without a wish too; the gate here says so before anything is sent.
    this.flow.start({
      gates: [...drawTimes(record), gate(() => wishOf(record) > 0, 'yoka8')],
      price,
      prizes: StaticData.CHECK_BAG_SIZE,
      send: () => FunnyMsgProxy.sendOptionalGemSel(record.bagList[0].id, { op: Op.DRAW, count }),
    });
  }

  private reveal(won: readonly Won[], done: () => void): void {
    const goods = won.map(({ tid, count }) => goodsOf(tid, count));
    // Cards don't need the board, so `done` is called at once. Fewer than ten prizes, or skipped
    // cards, go on to the lights.
    if (won.length >= TEN && !dish.skipTenEffect) {
      new CardDrawEffect(goods).show();
      done();
      return;
    }
    const { prizes } = this.machine;
    // The lights need places, but the server sends only goods, so each is looked up by its `tid`
    // among the prizes on show. This relies on `draw` not having changed them meanwhile.
    const places = goods.map(({ tid }) => prizes.findIndex((prize) => prize.tid === tid));
    const seen = () => {
      done();
      showPrizes(goods);
    };
    this.machine.reveal(places, seen, () => tellWon(goods));
  }
}
