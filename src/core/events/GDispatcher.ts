import { zup } from '../zup.ts';

export type EventListener = (...values: never[]) => void;

/** Who hears events of the game, one or a list of them, for as long as it lives: every screen and row. */
export interface Listener {
  listen(names: string | readonly string[], listener: EventListener): void;
}

interface ListenerRecord {
  name: string;
  listener: EventListener;
  receiver: unknown;
}

/**
 * The event table. Listeners may register, withdraw and raise events while a delivery is under way: who came
 * during it is called the next time, who was withdrawn is skipped until the outermost delivery has ended.
 */
export class GDispatcher {
  protected _eventDict = new Map<string, ListenerRecord[]>();
  protected _removeCache: ListenerRecord[] = [];
  /** Deliveries under way, of all names together. */
  protected _events = 0;

  $dispatchEvent(name: string, values: unknown[]): void {
    this.deliver(name, (record) => record.listener.apply(record.receiver, values as never[]));
  }

  $addEventListener(name: string, listener: EventListener, receiver: unknown): void {
    const list = this.ownList(name) ?? [];
    this._eventDict.set(name, list);
    if (indexOf(list, listener, receiver) < 0) list.push({ name, listener, receiver });
  }

  $removeEventListener(name: string, listener: EventListener, receiver: unknown): void {
    const list = this.ownList(name);
    if (!list) return;
    if (this._events) this._removeCache.push({ name, listener, receiver });
    const index = indexOf(list, listener, receiver);
    if (index >= 0) list.splice(index, 1);
  }

  /** Whether a listener may still be called in the delivery under way. */
  $check(record: ListenerRecord | undefined): boolean {
    if (!record) return false;
    return !this._removeCache.some(
      (removed) =>
        removed.name === record.name &&
        removed.listener === record.listener &&
        removed.receiver === record.receiver,
    );
  }

  protected deliver(name: string, call: (record: ListenerRecord) => void): void {
    const list = this._eventDict.get(name);
    if (!list?.length) return;
    this._events++;
    for (const record of list) {
      // One that fails must not silence those after it.
      try {
        if (this.$check(record)) call(record);
      } catch (error) {
        zup.warn(`A listener of ${name} failed.`, error);
      }
    }
    if (--this._events <= 0) this._removeCache.length = 0;
  }

  /** The list to change: a copy while a delivery may be walking the old one. */
  private ownList(name: string): ListenerRecord[] | undefined {
    const list = this._eventDict.get(name);
    if (!list || !this._events) return list;
    const copy = list.slice();
    this._eventDict.set(name, copy);
    return copy;
  }
}

function indexOf(list: ListenerRecord[], listener: EventListener, receiver: unknown): number {
  return list.findIndex((record) => record.listener === listener && record.receiver === receiver);
}
