import { type EngineEvent, Events, engineLog } from '../events/index.ts';
import type { SkinData } from '../skin/data.ts';
import { type Layout, rows } from '../skin/layouts.ts';
import type { Size } from '../ui/arrange.ts';
import { Group } from '../ui/Group.ts';
import { VirtualGrid } from '../ui/VirtualGrid.ts';
import type { ArrayCollection, CollectionChange } from './ArrayCollection.ts';
import { ItemEvent } from './ItemEvent.ts';
import { ItemRenderer } from './ItemRenderer.ts';
import { RowTaps } from './RowTaps.ts';

/** A hidden list may have no size yet, and is then as long as its content. It must not make a row for every item. */
const LARGEST_HIDDEN = 2000;

/**
 * Shows a row for each item of a collection, or with a virtual layout for each item in view. Rows live as long as they
 * are on the stage: one is used again only in its place, by new data, and a list that comes back makes new ones.
 *
 * A player's choice raises CHANGING, which can be prevented, then CHANGE; a selection by code raises neither. ITEM_TAP
 * follows every tap on a row, and CHILD_ADDED comes when an empty list has got its first rows.
 */
export class List extends Group {
  /** One row is always selected while there are any. */
  requireSelection = false;
  #rendererClass: new () => ItemRenderer = ItemRenderer;
  #rendererSkin: string | SkinData | undefined;
  #collection: ArrayCollection | null = null;
  /** As asked for; it counts once there are so many items, so that it outlives a refill. */
  #chosen = -1;
  /** Rows whose items have changed. */
  readonly #stale = new Set<ItemRenderer>();
  /** The size of the first row; a virtual layout takes it for all. */
  #cell: Size | null = null;
  #hadRows = false;

  constructor() {
    super();
    this.layout = rows();
    new RowTaps(this, (row) => this.#choose(row));
  }

  get itemRenderer(): new () => ItemRenderer {
    return this.#rendererClass;
  }

  set itemRenderer(type: (new () => ItemRenderer) | undefined) {
    if (type === this.#rendererClass) return;
    // A skin may name a class that nobody has registered.
    if (!type) engineLog.warn('A list has no class for its rows.');
    this.#rendererClass = type ?? ItemRenderer;
    this.#dropRows();
  }

  /** A skin for the rows in place of the one that they name themselves. */
  get itemRendererSkinName(): string | SkinData | undefined {
    return this.#rendererSkin;
  }

  set itemRendererSkinName(skin: string | SkinData | undefined) {
    if (skin === this.#rendererSkin) return;
    this.#rendererSkin = skin;
    this.#dropRows();
  }

  get dataProvider(): ArrayCollection | null {
    return this.#collection;
  }

  set dataProvider(collection: ArrayCollection | null | undefined) {
    this.#collection?.removeEventListener('collectionChange', this.#itemsChanged, this);
    this.#collection = collection ?? null;
    this.#collection?.addEventListener('collectionChange', this.#itemsChanged, this);
    this.#redrawAll();
  }

  /** −1: none. */
  get selectedIndex(): number {
    if (this.#chosen >= 0 && this.#chosen < this.#length) return this.#chosen;
    return this.requireSelection && this.#length ? 0 : -1;
  }

  set selectedIndex(index: number) {
    this.#chosen = index;
    this.#showSelection();
  }

  get selectedItem(): unknown {
    return this.#collection?.getItemAt(this.selectedIndex);
  }

  set selectedItem(item: unknown) {
    this.selectedIndex = this.#collection?.getItemIndex(item) ?? -1;
  }

  /** The row of an item, if it has one now. */
  getRendererAt(index: number): ItemRenderer | undefined {
    return this.#rows.find((row) => row.itemIndex === index);
  }

  override dispose(): void {
    if (this.disposed) return;
    this.dataProvider = null;
    this.#dropRows();
    super.dispose();
  }

  get #length(): number {
    return this.#collection?.length ?? 0;
  }

  /** In the order of their items. */
  get #rows(): readonly ItemRenderer[] {
    return this.children as readonly ItemRenderer[];
  }

  // ── selection ──

  #choose(row: ItemRenderer): void {
    const index = row.itemIndex;
    if (index !== this.selectedIndex && this.dispatchEvent(new ItemEvent(Events.CHANGING, row, true))) {
      this.selectedIndex = index;
      this.dispatchEvent(new ItemEvent(Events.CHANGE, row));
    }
    this.dispatchEvent(new ItemEvent(Events.ITEM_TAP, row));
  }

  #showSelection(): void {
    const index = this.selectedIndex;
    for (const row of this.#rows) row.selected = row.itemIndex === index;
  }

  // ── items ──

  #itemsChanged({ data: change }: EngineEvent<CollectionChange>): void {
    if (change.kind === 'all') this.#redrawAll();
    else if (change.kind === 'updated') this.#redraw(this.getRendererAt(change.index));
    else this.#shift(change.index, change.kind === 'added' ? 1 : -1);
  }

  #redrawAll(): void {
    for (const row of this.#rows) this.#stale.add(row);
    this.#cell = null;
    this.contentChanged();
    this.invalidateLayout();
  }

  #redraw(row: ItemRenderer | undefined): void {
    if (!row) return;
    this.#stale.add(row);
    this.invalidateLayout();
  }

  /** An item has come or gone: the rows behind it keep theirs, under another index. */
  #shift(from: number, by: 1 | -1): void {
    if (by < 0) this.#drop(this.getRendererAt(from));
    for (const row of this.#rows) if (row.itemIndex >= from) row.itemIndex += by;
    if (by < 0 && this.#chosen === from) this.#chosen = -1;
    else if (this.#chosen >= from) this.#chosen += by;
    this.#showSelection();
    this.contentChanged();
    this.invalidateLayout();
  }

  // ── rows ──

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    this.#dropRows();
  }

  #dropRows(): void {
    for (const row of this.#rows.toReversed()) this.#drop(row);
    this.#cell = null;
    this.#hadRows = false;
    this.invalidateLayout();
  }

  #drop(row: ItemRenderer | undefined): void {
    if (!row) return;
    this.#stale.delete(row);
    this.removeChild(row);
    row.dispose();
  }

  protected override scrolled(): void {
    super.scrolled();
    if (this.settings?.virtual) this.invalidateLayout();
  }

  protected override get placesChildren(): boolean {
    return true;
  }

  protected override measureContent(): Size {
    const { settings } = this;
    if (!settings?.virtual) return super.measureContent();
    const grid = this.#gridFor(settings, this.givenWidth ?? 0, this.givenHeight ?? 0);
    return { width: grid.contentWidth, height: grid.contentHeight };
  }

  protected override updateLayout(width: number, height: number): void {
    const [from, to] = this.#range(width, height);
    this.#fillRows(from, to);
    super.updateLayout(width, height);
    const first = !this.#hadRows && this.numChildren > 0;
    this.#hadRows = this.numChildren > 0;
    if (first) this.dispatch(Events.CHILD_ADDED);
  }

  protected override placeByLayout(layout: Layout, width: number, height: number): void {
    if (layout.virtual) this.#placeByGrid(layout, this.#gridFor(layout, width, height));
    else super.placeByLayout(layout, width, height);
  }

  #placeByGrid(layout: Layout, grid: VirtualGrid): void {
    for (const row of this.#rows) {
      const place = grid.placeOf(row.itemIndex);
      if (layout.align === 'justify') row.setLayoutSize(place.width, place.height);
      const inCell = layout.kind === 'tiles';
      row.setLayoutPosition(
        place.x + (inCell ? (place.width - row.outerWidth) / 2 : 0),
        place.y + (inCell ? (place.height - row.outerHeight) / 2 : 0),
      );
    }
  }

  #gridFor(layout: Layout, width: number, height: number): VirtualGrid {
    return new VirtualGrid(layout, this.#length, this.#cellSize, { width, height });
  }

  get #cellSize(): Size {
    if (!this.#cell && this.#length) {
      const row = this.#rows[0] ?? this.#make(0);
      if (this.#stale.has(row)) this.#fill(row, Math.min(row.itemIndex, this.#length - 1));
      this.#cell = row.preferredSize;
    }
    return this.#cell ?? { width: 0, height: 0 };
  }

  /** The items that need a row, from the first to the one after the last. */
  #range(width: number, height: number): [from: number, to: number] {
    const { settings } = this;
    const length = this.#length;
    if (!settings?.virtual) return [0, length];
    const most = this.stage && this.isVisible ? Number.POSITIVE_INFINITY : LARGEST_HIDDEN;
    const grid = this.#gridFor(settings, Math.min(width, most), Math.min(height, most));
    const [from, to] = grid.range(this.scrollH, this.scrollV);
    // One line more or less is in view as the list moves. Rows that aren't needed for the moment stay in use.
    const count = to - from;
    const spare = Math.min(Math.max(this.numChildren - count, 0), count);
    const end = Math.min(to + spare, length);
    return [Math.max(end - count - spare, 0), end];
  }

  #fillRows(from: number, to: number): void {
    const kept = new Set<number>();
    const free: ItemRenderer[] = [];
    for (const row of this.#rows) {
      if (row.itemIndex >= from && row.itemIndex < to) kept.add(row.itemIndex);
      else free.push(row);
    }
    for (let index = from; index < to; index++) {
      if (kept.has(index)) continue;
      const row = free.pop();
      if (row) this.#move(row, index);
      else this.#make(index);
    }
    for (const row of free) this.#drop(row);
    for (const row of [...this.#stale]) this.#fill(row, row.itemIndex);
  }

  #make(index: number): ItemRenderer {
    const row = new this.#rendererClass();
    if (this.#rendererSkin) row.skinName = this.#rendererSkin;
    row.completeSkin();
    this.#fill(row, index);
    return this.addChildAt(row, this.#placeInOrder(row));
  }

  #move(row: ItemRenderer, index: number): void {
    this.#fill(row, index);
    this.setChildIndex(row, this.#placeInOrder(row));
  }

  #placeInOrder(row: ItemRenderer): number {
    return this.#rows.filter((other) => other.itemIndex < row.itemIndex).length;
  }

  #fill(row: ItemRenderer, index: number): void {
    this.#stale.delete(row);
    row.itemIndex = index;
    row.selected = index === this.selectedIndex;
    try {
      row.data = this.#collection?.getItemAt(index);
    } catch (error) {
      // One broken record must not keep the others from the screen.
      engineLog.warn(`Row ${index} of a list can't show its item.`, error);
    }
  }
}
