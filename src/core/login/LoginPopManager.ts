import { App } from '../App.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { instanceOf } from '../services.ts';
import { GEvent } from '../tables/GEvent.ts';

interface WaitingFrame {
  frame: string;
  popWeight: number;
  param: unknown;
}

/** Opens screens one after another, the weightiest first: each waits until the one before it is closed. */
export class LoginPopManager {
  private queue: WaitingFrame[] = [];

  static get instance(): LoginPopManager {
    return instanceOf(LoginPopManager);
  }

  init(): void {
    DispatcherManager.addListener(GEvent.CLOSE_FRAME_DESTORY, this.__checkNextHandler, this);
  }

  registeFrame(frame: string, param: unknown = 0, popWeight = 0): void {
    this.queue.push({ frame, popWeight, param });
    this.sort();
    this.checkExistFrame();
  }

  /** Opens the next screen if none is open. */
  checkExistFrame(): void {
    if (!App.ui.getExistUIFrame()) this.__checkNextHandler();
  }

  __checkNextHandler(): void {
    const next = this.queue.shift();
    if (!next) return;
    if (next.param) App.ui.open(next.frame, next.param);
    else App.ui.open(next.frame);
  }

  private sort(): void {
    this.queue.sort((a, b) => b.popWeight - a.popWeight);
  }
}
