/*
 * Keeps calls sorted by due time and runs them from the frame callback of `EnterFrameManager`,
 * where a queue registers itself when it is built and stays until `dispose`. While that manager is
 * resting its frame callbacks are skipped, so due entries wait and then run one by one.
 * `ExecQueueManager` puts a single queue in front of this, made at the first call.
 */
import { now } from '#engine';
import type { Callback } from '../Callback.ts';
import { EnterFrameManager } from './EnterFrameManager.ts';

interface Entry {
  listener: Callback;
  thisObject: unknown;
  time: number;
  params: unknown[];
}

/** Deferred calls in order of their due time, at most one a frame, so that a burst of work spreads over frames. */
export class ExecQueue {
  private entries: Entry[] = [];
  private frames = 0;
  private _interval = 1;

  constructor() {
    EnterFrameManager.instance.registeEnterFrame(this.frame, this);
  }

  /** The queue looks at its head on every `interval`-th frame. */
  set interval(frames: number) {
    // Values of 1 or less are ignored and leave the interval as it was.
    if (frames > 1) this._interval = frames;
  }

  add(listener: Callback, receiver: unknown, delay = 0, ...params: unknown[]): void {
    this.$add(listener, receiver, delay, params);
  }

  $add(listener: Callback, receiver: unknown, delay: number, params: unknown[]): void {
    // A NaN delay counts as 0, since a NaN time would compare as false with every other and spoil
    // the order.
    const time = now() + (delay || 0);
    // Strictly later, so entries due at the same moment run in the order they were added.
    const after = this.entries.findIndex((entry) => entry.time > time);
    const index = after < 0 ? this.entries.length : after;
    this.entries.splice(index, 0, { listener, thisObject: receiver, time, params });
  }

  replace(listener: Callback, receiver: unknown, delay = 0, ...params: unknown[]): void {
    // Both listener and receiver must match; the same method waiting for another receiver stays.
    this.entries = this.entries.filter(
      (entry) => entry.listener !== listener || entry.thisObject !== receiver,
    );
    this.$add(listener, receiver, delay, params);
  }

  /** Removes the receiver's last entry alone. */
  remove(receiver: unknown): void {
    if (!receiver) return;
    const index = this.entries.findLastIndex((entry) => entry.thisObject === receiver);
    if (index >= 0) this.entries.splice(index, 1);
  }

  removeAll(): void {
    this.entries.length = 0;
  }

  dispose(): void {
    EnterFrameManager.instance.unRegisteEnterFrame(this.frame, this);
    this.removeAll();
  }

  private frame(): void {
    this.frames++;
    const [head] = this.entries;
    // With an interval of 3 the head is looked at on frames 3, 6, 9 and so on. Looking at the head
    // alone is enough, as nothing behind it is due earlier.
    if (this.frames % this._interval || !head || now() < head.time) return;
    // Taken out before the call, so a listener that throws isn't run again, and one that adds
    // entries or clears the queue finds it without itself.
    this.entries.shift();
    head.listener.apply(head.thisObject, head.params as never[]);
  }
}

/** @protocol */
export class ExecQueueManager {
  private queue: ExecQueue | null = null;

  add(listener: Callback, receiver: unknown, delay = 0, ...params: unknown[]): void {
    this.queue ??= new ExecQueue();
    this.queue.$add(listener, receiver, delay, params);
  }
}
