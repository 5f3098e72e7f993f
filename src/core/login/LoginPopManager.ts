import { App } from '../App.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { GEvent } from '../tables/GEvent.ts';

interface WaitingFrame {
  frame: string;
  popWeight: number;
  param: unknown;
}

/** Opens screens one after another, the weightiest first: each waits until the one before it is closed. */
export class LoginPopManager {
  private queue: WaitingFrame[] = [];

  init(): void {
    DispatcherManager.addListener(GEvent.CLOSE_FRAME_DESTORY, this.checkExistFrame, this);
  }

  registeFrame(frame: string, param: unknown = 0, popWeight = 0): void {
    this.queue.push({ frame, popWeight, param });
    this.sort();
    this.checkExistFrame();
  }

  /** Opens the next screen if none is open or about to be. */
  checkExistFrame(): void {
    if (!App.ui.getExistUIFrame() && !App.ui.isOpening) this.__checkNextHandler();
  }

  /** One that may not open lets the next one go first. */
  __checkNextHandler(): void {
    for (let next = this.queue.shift(); next; next = this.queue.shift()) {
      if (App.ui.open(next.frame, ...(next.param ? [next.param] : []))) return;
    }
  }

  private sort(): void {
    this.queue.sort((a, b) => b.popWeight - a.popWeight);
  }
}
