import { App } from '#core/App';
import type { Callback } from '#core/Callback';
import { zup } from '#core/zup';

interface Entry {
  fun: Callback;
  thisobj: unknown;
  /** Server time of the request that made the entry. */
  lastInputTime: number;
}

const WAIT = 200;
const MOST_PER_FRAME = 2;

/**
 * Work that many events ask for in a burst, run once: the first request for a key stands, and runs when it has waited.
 * Only a few run on one frame.
 */
export class RedPointQueueUtil {
  readonly queue1 = new Map<string, Entry>();
  /** The keys that have run in the present pass. */
  readonly deleteList: string[] = [];

  constructor() {
    App.enterFrame.registeEnterFrame2(this.__handlerQueue, this);
  }

  addQueue(key: string, fun: Callback, thisobj?: unknown): void {
    if (!this.queue1.has(key)) this.queue1.set(key, { fun, thisobj, lastInputTime: App.clock.serverTime });
  }

  __handlerQueue(): void {
    const now = App.clock.serverTime;
    for (const [key, entry] of this.queue1) {
      // The server's clock may be set back; nobody waits for the difference.
      entry.lastInputTime = Math.min(entry.lastInputTime, now);
      if (now - entry.lastInputTime < WAIT) continue;
      this.deleteList.push(key);
      this.run(key, entry);
      if (this.deleteList.length === MOST_PER_FRAME) break;
    }
    // Requests that came while their key was running are answered with it.
    for (const key of this.deleteList.splice(0)) this.queue1.delete(key);
  }

  private run(key: string, { fun, thisobj }: Entry): void {
    try {
      fun.call(thisobj);
    } catch (error) {
      zup.warn(`The queued work ${key} failed.`, error);
    }
  }
}
