import type { EventDispatcher } from './EventDispatcher.ts';

export class EngineEvent<T = unknown> {
  readonly type: string;
  data: T;
  /** The object the event was raised on. */
  target!: EventDispatcher;
  /** The object whose listeners run now. */
  currentTarget!: EventDispatcher;
  readonly bubbles: boolean;
  readonly cancelable: boolean;
  defaultPrevented = false;
  stopped = false;

  constructor(type: string, data?: T, bubbles = false, cancelable = false) {
    this.type = type;
    this.data = data as T;
    this.bubbles = bubbles;
    this.cancelable = cancelable;
  }

  /** Silences the ancestors and the remaining listeners of the same object. */
  stop(): void {
    this.stopped = true;
  }

  /** Refuses what the event announces, where that can be refused. */
  preventDefault(): void {
    if (this.cancelable) this.defaultPrevented = true;
  }
}
