import { engineLog } from './engineLog.ts';

interface Listener<T> {
  readonly fn: (value: T) => void;
  readonly receiver: unknown;
  readonly priority: number;
  readonly once: boolean;
  removed: boolean;
}

/**
 * Functions with receivers, in order of priority. Lists may change while they run: who joins is called from the next
 * run on, who leaves is called no more. A failed listener is reported and the others still run.
 */
export class ListenerList<T> {
  private listeners: Listener<T>[] = [];
  private runs = 0;

  get length(): number {
    return this.listeners.length;
  }

  /** The same function with the same receiver counts once. */
  add(fn: (value: T) => void, receiver: unknown, priority = 0, once = false): void {
    if (this.find(fn, receiver) >= 0) return;
    let place = this.listeners.length;
    while (place > 0 && this.listeners[place - 1].priority < priority) place--;
    this.change(place, 0, { fn, receiver, priority, once, removed: false });
  }

  remove(fn: (value: T) => void, receiver: unknown): void {
    const index = this.find(fn, receiver);
    if (index >= 0) this.removeAt(index);
  }

  clear(): void {
    for (const listener of this.listeners) listener.removed = true;
    this.listeners = [];
  }

  /** Calls all, or as many as run before `value` says that it was stopped. */
  run(value: T, stoppable?: { readonly stopped: boolean }): void {
    this.runs++;
    for (const listener of this.listeners) {
      if (listener.removed) continue;
      if (listener.once) this.removeAt(this.listeners.indexOf(listener));
      try {
        listener.fn.call(listener.receiver, value);
      } catch (error) {
        engineLog.warn('A listener failed.', error);
      }
      if (stoppable?.stopped) break;
    }
    this.runs--;
  }

  private find(fn: (value: T) => void, receiver: unknown): number {
    return this.listeners.findIndex((entry) => entry.receiver === receiver && entry.fn === fn);
  }

  private removeAt(index: number): void {
    this.listeners[index].removed = true;
    this.change(index, 1);
  }

  /** A run walks an unchanged list. */
  private change(place: number, removed: number, ...added: Listener<T>[]): void {
    if (this.runs) this.listeners = this.listeners.slice();
    this.listeners.splice(place, removed, ...added);
  }
}
