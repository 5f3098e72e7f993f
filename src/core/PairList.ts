import { zup } from './zup.ts';

export type Callback = (...values: never[]) => void;

interface Pair {
  fn: Callback;
  receiver: unknown;
}

/**
 * Callbacks with their receivers, each pair once, in the order they came. The list may change while it runs:
 * who was removed is not called any more, who was added is called the next time. A callback that fails is
 * logged, and the others go on.
 */
export class PairList {
  private pairs: Pair[] = [];
  private running = 0;

  get length(): number {
    return this.pairs.length;
  }

  add(fn: Callback, receiver?: unknown): void {
    if (this.find(fn, receiver) >= 0) return;
    this.own();
    this.pairs.push({ fn, receiver });
  }

  remove(fn: Callback, receiver?: unknown): void {
    const index = this.find(fn, receiver);
    if (index < 0) return;
    this.own();
    this.pairs.splice(index, 1);
  }

  run(...values: unknown[]): void {
    const pairs = this.pairs;
    this.running++;
    for (const pair of pairs) {
      if (pairs !== this.pairs && !this.pairs.includes(pair)) continue;
      try {
        pair.fn.apply(pair.receiver, values as never[]);
      } catch (error) {
        zup.warn(error);
      }
    }
    this.running--;
  }

  /** A running delivery walks an unchanged list. */
  private own(): void {
    if (this.running) this.pairs = this.pairs.slice();
  }

  private find(fn: Callback, receiver: unknown): number {
    return this.pairs.findIndex((pair) => pair.fn === fn && pair.receiver === receiver);
  }
}
