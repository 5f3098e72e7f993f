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
  /** Never changed in place once a run may be walking it. */
  private listeners: Listener<T>[] = [];

  get length(): number {
    return this.listeners.length;
  }

  /** The same function with the same receiver counts once. */
  add(fn: (value: T) => void, receiver: unknown, priority = 0, once = false): void {
    const list = this.listeners;
    let place = list.length;
    for (let i = 0; i < list.length; i++) {
      if (list[i].fn === fn && list[i].receiver === receiver) return;
      if (place === list.length && list[i].priority < priority) place = i;
    }
    this.listeners = list.toSpliced(place, 0, { fn, receiver, priority, once, removed: false });
  }

  remove(fn: (value: T) => void, receiver: unknown): void {
    const index = this.listeners.findIndex((entry) => entry.fn === fn && entry.receiver === receiver);
    if (index >= 0) this.removeAt(index);
  }

  clear(): void {
    for (const listener of this.listeners) listener.removed = true;
    this.listeners = [];
  }

  /** Calls all, or as many as run before `value` says that it was stopped. */
  run(value: T, stoppable?: { readonly stopped: boolean }): void {
    for (const listener of this.listeners) {
      if (listener.removed) continue;
      if (listener.once) this.removeAt(this.listeners.indexOf(listener));
      try {
        listener.fn.call(listener.receiver, value);
      } catch (error) {
        engineLog.warn('A listener failed.', error);
      }
      if (stoppable?.stopped) return;
    }
  }

  private removeAt(index: number): void {
    this.listeners[index].removed = true;
    this.listeners = this.listeners.toSpliced(index, 1);
  }
}
