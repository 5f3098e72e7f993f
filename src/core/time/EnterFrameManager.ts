import { clock, ListenerList } from '#engine';
import type { Callback } from '../Callback.ts';
import { instanceOf } from '../services.ts';
import { zup } from '../zup.ts';

/** A page that slept does not make up for all of it. */
const MOST_STEPS = 30;

interface Delayed {
  $delayExecute(): void;
}

/** Calls the game's callbacks on every frame, and delayed work once on the next one. */
export class EnterFrameManager {
  /** Nothing on the screens and maps goes on while this is set: the server is gone, and would know nothing of it. */
  resting = false;
  /** So many sixtieths of a second does this frame stand for. Whoever moves things frame by frame makes as many steps. */
  steps = 1;
  private readonly main = new ListenerList<never>();
  private readonly second = new ListenerList<never>();
  private readonly render = new ListenerList<never>();
  private delayed = new Set<Delayed>();

  static get instance(): EnterFrameManager {
    return instanceOf(EnterFrameManager);
  }

  init(): void {
    clock.onFrame(this.frame, this);
  }

  end(): void {
    clock.offFrame(this.frame, this);
  }

  registeEnterFrame(callback: Callback, receiver?: unknown): void {
    this.main.add(callback, receiver);
  }

  unRegisteEnterFrame(callback: Callback, receiver?: unknown): void {
    this.main.remove(callback, receiver);
  }

  registeEnterFrame2(callback: Callback, receiver?: unknown): void {
    this.second.add(callback, receiver);
  }

  unRegisteEnterFrame2(callback: Callback, receiver?: unknown): void {
    this.second.remove(callback, receiver);
  }

  registeRender(callback: Callback, receiver?: unknown): void {
    this.render.add(callback, receiver);
  }

  unRegisteRender(callback: Callback, receiver?: unknown): void {
    this.render.remove(callback, receiver);
  }

  /** Its `$delayExecute` runs once, on the next frame. */
  addDelay(work: Delayed): void {
    this.delayed.add(work);
  }

  private frame(milliseconds: number): void {
    this.steps = Math.max(1, Math.min(MOST_STEPS, Math.round((milliseconds * 60) / 1000)));
    const delayed = this.delayed;
    this.delayed = new Set();
    if (!this.resting) for (const list of [this.main, this.second, this.render]) list.run(undefined as never);
    for (const work of delayed) {
      try {
        work.$delayExecute();
      } catch (error) {
        zup.warn(error);
      }
    }
  }
}
