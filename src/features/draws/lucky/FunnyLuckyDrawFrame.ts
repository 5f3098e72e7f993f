/*
 * Runs the window of the mimic's game: it offers one or ten draws, plays the light, shows the
 * prizes and counts down to the end. A tap goes through play to PrizeDraw, which sends the
 * request; the answer is stored in App.luckyDraw and comes back as an update, from which the
 * result is taken and revealed. The countdown follows the end time told by the server and closes
 * the window when it runs out. A switch that is turned off closes it too.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { countdown, later } from '#core/time/later';
import { type Button, Events } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { closeAsOver } from '#widgets/dialogs/closeAsOver';
import { setScene } from '#widgets/figure/SceneView';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import type { PrizeRing } from '#widgets/prizes/PrizeRing';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { FunnyluckyRecordFrame } from './FunnyluckyRecordFrame.ts';
import type { LuckyPrize } from './LuckyDrawManager.ts';
import { LuckyDrawMsgProxy, LuckyNews } from './LuckyDrawMsgProxy.ts';
import { goodsOf } from './prizes.ts';
import { isPlaying, PRIZES, SWITCH } from './rules.ts';
import './parts.ts';

const BUTTON = StaticData.TID_CLOCK_29;

/** The mimic's game. The light runs for show and always ends at its tongue; the prizes are those that the server drew. */
export class FunnyLuckyDrawFrame extends BaseUI {
  declare machine: PrizeRing;
  declare oneBtn: DrawButton;
  declare tenBtn: DrawButton;
  declare recordBtn: Button;
  private flow!: PrizeDraw<LuckyPrize[]>;
  private stopCount: (() => void) | null = null;
  /** The end that is counted to. */
  private end = -1;

  override initEvent(): void {
    const { oneBtn, tenBtn } = this;
    // Throws away prizes left from an earlier draw, so that they can't pass for the result of the
    // next one.
    App.luckyDraw.takeLevels();
    this.flow = new PrizeDraw({
      view: this,
      buttons: [oneBtn.drawBtn, tenBtn.drawBtn],
      event: GEvent.LUCKYDRAW_UPDATE,
      // News of this kind also comes when only the end time has changed, so it counts as a result
      // only if there are prizes. Taking them empties the store, and they are shown once.
      result: (kind: number) =>
        kind === LuckyNews.STATE && App.luckyDraw.levels.length ? App.luckyDraw.takeLevels() : undefined,
      // Each prize gets a 0, the place where the light stops, so ten draws make ten zeros. The
      // draw is marked as done before the prizes pop up.
      reveal: (won, done) =>
        this.machine.reveal(
          won.map(() => 0),
          () => {
            done();
            showPrizes(won.map(goodsOf), UIConst.LUCKYDRAW);
          },
        ),
    });
    for (const [button, count] of [
      [oneBtn, 1],
      [tenBtn, 10],
    ] as const) {
      const [label, price] = [Language.getString('luckyDraw05', count), `${BUTTON},${count}`];
      button.show({ label, goods: price, draw: () => this.play(count, price) });
      dots(this, {
        on: button.drawBtn,
        // The dot shows when the goods held are enough for this button: with 9 of them the single
        // draw has one and the tenfold draw has none.
        rule: () => heldCount(BUTTON) >= count,
        events: [GEvent.GOODS_UPDATE],
      });
    }
    this.recordBtn.addEventListener(Events.TOUCH_TAP, () => {
      // The records stay shut while a draw is playing.
      if (!this.flow.isPlay) App.ui.popup(UIConst.LUCKYDRAW, FunnyluckyRecordFrame);
    });
    this.listen(GEvent.LUCKYDRAW_TIME_UPDATE, this.count);
    this.listen(GEvent.SWITCH_CHANGE, () => {
      if (!SwitchHelps.isopen(SWITCH, false)) this.leave();
    });
  }

  override initData(): void {
    this.machine.prizes = TemplateManager.getPreviewGInfo(...PRIZES);
    this.count();
  }

  private count(): void {
    const { endTime } = App.luckyDraw;
    // The same end is told more than once, and the running countdown is then left alone. The
    // initial -1 lets even an end of 0 through the first time.
    if (endTime === this.end) return;
    this.end = endTime;
    // The old countdown must stop first, or two would write the note and the earlier one could
    // close the window.
    this.stopCount?.();
    this.stopCount = countdown(
      this,
      endTime,
      (left) => {
        const note = Language.getString('public050', DateUtil.formatDateBySec4(left));
        setScene(this, { note });
      },
      () => later(this, 0, () => this.leave()),
    );
  }

  private play(count: 1 | 10, price: string): void {
    this.flow.start({
      price,
      prizes: StaticData.CHECK_BAG_SIZE,
      send: () => LuckyDrawMsgProxy.luckDrawRequest(count),
    });
  }

  private leave(): void {
    closeAsOver(this, () => !isPlaying());
    // If this window still hears the event itself, count returns at once because the end is
    // unchanged.
    DispatcherManager.dispatch(GEvent.LUCKYDRAW_TIME_UPDATE);
  }
}
