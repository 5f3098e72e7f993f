import { type EngineEvent, EventDispatcher } from '../events/index.ts';

/** What happened to a collection: one item came, went or is to be redrawn, or everything may be different. */
export type CollectionChange =
  { readonly kind: 'added' | 'removed' | 'updated'; readonly index: number } | { readonly kind: 'all' };

declare module '../events/EventMap.ts' {
  interface EventMap {
    collectionChange: EngineEvent<CollectionChange>;
  }
}

/**
 * The items of a list, which hears of every change. Single changes are made in the given array itself; emptying and
 * refilling begin a new one, so that an empty list on screen never empties its owner's records.
 */
export class ArrayCollection<T = unknown> extends EventDispatcher {
  #items: T[];

  constructor(source: T[] = []) {
    super();
    this.#items = source;
  }

  get source(): T[] {
    return this.#items;
  }

  set source(items: T[] | null | undefined) {
    this.#items = items ?? [];
    this.refresh();
  }

  get length(): number {
    return this.#items.length;
  }

  getItemAt(index: number): T | undefined {
    return this.#items[index];
  }

  getItemIndex(item: T): number {
    return this.#items.indexOf(item);
  }

  addItem(item: T): void {
    this.addItemAt(item, this.#items.length);
  }

  addItemAt(item: T, index: number): void {
    const place = Math.min(Math.max(index, 0), this.#items.length);
    this.#items.splice(place, 0, item);
    this.#changed({ kind: 'added', index: place });
  }

  removeItemAt(index: number): T | undefined {
    if (!(index in this.#items)) return undefined;
    const [item] = this.#items.splice(index, 1);
    this.#changed({ kind: 'removed', index });
    return item;
  }

  replaceItemAt(item: T, index: number): T | undefined {
    if (!(index in this.#items)) return undefined;
    const [old] = this.#items.splice(index, 1, item);
    this.#changed({ kind: 'updated', index });
    return old;
  }

  removeAll(): void {
    this.source = [];
  }

  replaceAll(items: readonly T[]): void {
    this.source = [...items];
  }

  /** Redraws the item's row after its fields have changed. */
  itemUpdated(item: T): void {
    const index = this.#items.indexOf(item);
    if (index >= 0) this.#changed({ kind: 'updated', index });
  }

  /** Redraws all rows. */
  refresh(): void {
    this.#changed({ kind: 'all' });
  }

  dispose(): void {
    this.removeAllListeners();
    this.#items = [];
  }

  #changed(change: CollectionChange): void {
    this.dispatch('collectionChange', change);
  }
}
