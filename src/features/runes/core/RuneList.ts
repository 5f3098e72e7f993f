import type { GoodsInfo } from '#core/data/GoodsInfo';
import { ArrayCollection, Events, type List } from '#engine';
import { byStrength } from './runes.ts';

interface RuneListOptions<Row> {
  /** The runes that there are. Several groups stand one after the other, each in its own order. */
  source: () => readonly (readonly GoodsInfo[])[];
  filter?: (rune: GoodsInfo) => boolean;
  /** The strongest first, unless it says otherwise. */
  order?: (a: GoodsInfo, b: GoodsInfo) => number;
  /** What a row takes, where that is more than the rune. */
  row?: (rune: GoodsInfo) => Row;
  /** The player has chosen another one, or the bag has changed. */
  chosen?: (rune: GoodsInfo | undefined) => void;
  /** Runs with each tap on a rune, also on the chosen one. */
  tapped?: (row: Row) => void;
  /** Nothing is chosen until the player does. */
  empty?: boolean;
}

/**
 * Runes in a list, of which one may be chosen. It stays so while others come and go:
 *
 *     this.runes = new RuneList(this.itemList, { source: () => [App.rune.allRunesList], chosen: (rune) => … });
 *     this.listen(GEvent.GOODS_UPDATE, () => this.runes.refresh());
 */
export class RuneList<Row = GoodsInfo> {
  private runes: readonly GoodsInfo[] = [];
  private readonly rows = new ArrayCollection<Row>();

  constructor(
    private readonly list: List,
    private readonly options: RuneListOptions<Row>,
  ) {
    list.dataProvider = this.rows;
    list.addEventListener(Events.CHANGE, () => options.chosen?.(this.chosen));
    list.addEventListener(Events.ITEM_TAP, ({ item }) => options.tapped?.(item as Row));
    this.refresh();
  }

  get chosen(): GoodsInfo | undefined {
    return this.runes[this.list.selectedIndex];
  }

  /** What the rows show, in their order. */
  get shown(): readonly Row[] {
    return this.rows.source;
  }

  /** Reads the runes anew. Where the chosen one has gone, the next one takes its place. */
  refresh(): void {
    const { source, filter = () => true, order = byStrength, chosen, empty } = this.options;
    const row = this.options.row ?? ((rune: GoodsInfo) => rune as Row);
    const [before, place] = [this.chosen, this.list.selectedIndex];
    this.runes = source().flatMap((group) => group.filter(filter).sort(order));
    this.rows.replaceAll(this.runes.map(row));
    const still = this.runes.findIndex(({ id }) => id === before?.id);
    const next = before || !empty ? Math.min(Math.max(place, 0), this.runes.length - 1) : -1;
    this.list.selectedIndex = still < 0 ? next : still;
    chosen?.(this.chosen);
  }

  /** Shows the same runes with new marks. */
  redraw(): void {
    this.rows.refresh();
  }
}
