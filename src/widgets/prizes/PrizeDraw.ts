import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { type Gate, passes } from '#core/gates/passes';
import type { Cost } from '#core/goods/enough';
import { LOST_WITHIN } from '#core/net/GameConnection';
import { REFUSALS, sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { type Button, clock } from '#engine';
import type { BaseUI } from '../base/BaseUI.ts';
import { canPay } from '../dialogs/canPay.ts';
import { withBagRoom } from '../dialogs/withBagRoom.ts';

export interface Draw {
  /** In order, before the price is looked at. */
  gates?: readonly (Gate | false)[];
  price?: Cost;
  /** What may come: the bags need room for it. Or how many free cells for gear it takes. */
  prizes?: number | readonly GoodsInfo[];
  send: () => void;
}

interface Options<Result> {
  view: BaseUI;
  /** They rest while a draw is under way. */
  buttons: readonly Button[];
  /** The event that brings the result. */
  event: string;
  /** Reads the result out of the event's values; nothing when the event told something else. The first value without it. */
  result?: (...values: never[]) => Result | undefined;
  /** Shows the result, and calls back when all has been seen. */
  reveal: (result: Result, done: () => void) => void;
  /** Runs at the end of each draw: what arrived meanwhile can be shown now. */
  settled?: () => void;
}

/**
 * A draw from the tap to the prize. Only one is under way, and whatever goes wrong, its buttons come back: after a
 * refusal, a reconnection, or when nobody answers. They rest for as long as a connection takes to be known as lost, so
 * that a second tap never pays for a draw whose answer is still on its way; an answer that was lost with the connection
 * comes once it is back, and is shown then.
 *
 *     const draw = new PrizeDraw<Result>({ view: this, buttons: [this.oneBtn, this.tenBtn], event, reveal });
 *     draw.start({ price: '302801601,1', send: () => sendDraw(1) });
 */
export class PrizeDraw<Result = unknown> {
  /** A draw is under way, from its request to the end of its show. */
  isPlay = false;
  private isShown = false;
  /** Its view is closing: nothing can be shown there any more. */
  private isClosed = false;
  private timer = 0;

  constructor(private readonly options: Options<Result>) {
    const { view, event, result = (first: Result) => first } = options;
    const read = result as (...values: unknown[]) => Result | undefined;
    view.listen(event, (...values: unknown[]) => {
      const news = read(...values);
      if (news !== undefined || !options.result) this.take(news as Result);
    });
    view.listen(KsEvent.GAME_RECONNECTION, () => this.refused());
    view.addEventListener(GEvent.DISPOSE, () => {
      this.isClosed = true;
      this.end();
    });
  }

  start({ gates = [], price, prizes = [], send }: Draw): void {
    if (this.isPlay || !passes(...gates) || !canPay(price)) return;
    withBagRoom(prizes, () => {
      const { view, event } = this.options;
      if (this.isPlay || !sendOnce(view, send, event)) return;
      this.rest(true);
      this.timer = clock.setTimeout(() => this.refused(), LOST_WITHIN);
      for (const id of REFUSALS) App.socket.addEventListener(id, this.refused, this);
    });
  }

  /** Ends it without a result. */
  end(): void {
    this.stopWaiting();
    if (!this.isPlay) return;
    this.isShown = false;
    this.rest(false);
    if (!this.isClosed) this.options.settled?.();
  }

  /** Shows a result, also one that has come by another way than the event. */
  take(result: Result): void {
    if (this.isShown || this.isClosed) return;
    this.stopWaiting();
    this.isShown = true;
    this.rest(true);
    this.options.reveal(result, () => this.end());
  }

  private refused(): void {
    if (!this.isShown) this.end();
  }

  private stopWaiting(): void {
    clock.clearTimeout(this.timer);
    for (const id of REFUSALS) App.socket.removeEventListener(id, this.refused, this);
  }

  /** Meanwhile no card over the map tells the result too early. */
  private rest(isPlay: boolean): void {
    this.isPlay = isPlay;
    App.specialTips.pauseCheck = isPlay;
    if (this.isClosed) return;
    for (const button of this.options.buttons) button.enabled = !isPlay;
  }
}
