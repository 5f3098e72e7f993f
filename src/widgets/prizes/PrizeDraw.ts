import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { type Gate, passes } from '#core/gates/passes';
import type { Cost } from '#core/goods/enough';
import { REFUSALS, sendOnce } from '#core/net/sendOnce';
import { KsEvent } from '#core/tables/KsEvent';
import { type Button, clock } from '#engine';
import type { BaseUI } from '../base/BaseUI.ts';
import { canPay } from '../dialogs/canPay.ts';
import { withBagRoom } from '../dialogs/withBagRoom.ts';

export interface Draw {
  /** In order, before the price is looked at. */
  gates?: readonly (Gate | false)[];
  price?: Cost;
  /** What may come: the bags need room for it. */
  prizes?: readonly GoodsInfo[];
  send: () => void;
}

interface Options<Result> {
  view: BaseUI;
  /** They rest while a draw is under way. */
  buttons: readonly Button[];
  /** The event that brings the result. */
  event: string;
  /** Shows the result, and calls back when all has been seen. */
  reveal: (result: Result, done: () => void) => void;
  /** Runs at the end of each draw: what arrived meanwhile can be shown now. */
  settled?: () => void;
}

/** An answer that hasn't come by then never comes. */
const PATIENCE = 5000;

/**
 * A draw from the tap to the prize. Only one is under way, and whatever goes wrong, its buttons come back: after a
 * refusal, a reconnection, or when nobody answers.
 *
 *     const draw = new PrizeDraw<Result>({ view: this, buttons: [this.oneBtn, this.tenBtn], event, reveal });
 *     draw.start({ price: '302801601,1', send: () => sendDraw(1) });
 */
export class PrizeDraw<Result = unknown> {
  /** A draw is under way, from its request to the end of its show. */
  isPlay = false;
  private isShown = false;
  private timer = 0;

  constructor(private readonly options: Options<Result>) {
    const { view, event } = options;
    view.listen(event, (result: Result) => this.take(result));
    view.listen(KsEvent.GAME_RECONNECTION, () => this.refused());
  }

  start({ gates = [], price, prizes = [], send }: Draw): void {
    if (this.isPlay || !passes(...gates) || !canPay(price)) return;
    withBagRoom(prizes, () => {
      const { view, event } = this.options;
      if (this.isPlay || !sendOnce(view, send, event)) return;
      this.rest(true);
      this.timer = clock.setTimeout(() => this.refused(), PATIENCE);
      for (const id of REFUSALS) App.socket.addEventListener(id, this.refused, this);
    });
  }

  /** Ends it without a result. */
  end(): void {
    this.stopWaiting();
    if (!this.isPlay) return;
    this.isShown = false;
    this.rest(false);
    this.options.settled?.();
  }

  private take(result: Result): void {
    if (this.isShown) return;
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

  private rest(isPlay: boolean): void {
    this.isPlay = isPlay;
    if (this.options.view.disposed) return;
    for (const button of this.options.buttons) button.enabled = !isPlay;
  }
}
