import type { GoodsInfo } from '#core/data/GoodsInfo';
import { ArrayCollection, type List } from '#engine';
import type { Pickable } from './PickCell.ts';

interface PickOptions {
  /** How many may be ticked at once. One more takes the place of the first, or runs `full`. */
  most?: number;
  full?: () => void;
  /** Runs after each tick of the player. */
  changed?: () => void;
}

/**
 * Goods of which the player ticks some, in a list of `PickCell`s:
 *
 *     this.picks = new Picks(this.goodsList, { most: 1 });
 *     this.picks.show(goodsList(box.p7));
 *     if (this.picks.picked.length) send(this.picks.picked[0]);
 */
export class Picks {
  private order: number[] = [];
  private readonly rows = new ArrayCollection<Pickable>([]);

  constructor(
    list: List,
    private readonly options: PickOptions = {},
  ) {
    list.dataProvider = this.rows;
  }

  /** The places of the ticked goods, counted from 0, in their order. */
  get picked(): number[] {
    return this.order.toSorted((a, b) => a - b);
  }

  /** Ticks these and no others. */
  set picked(places: readonly number[]) {
    this.order = [...places];
    this.refresh();
  }

  /** Shows other goods. Ticks stay in their places, as far as there still are goods. */
  show(goods: readonly GoodsInfo[]): void {
    this.order = this.order.filter((place) => place < goods.length);
    const rows = goods.map((one, place): Pickable => {
      return { goods: one, picked: this.order.includes(place), pick: () => this.toggle(place) };
    });
    this.rows.replaceAll(rows);
  }

  private toggle(place: number): void {
    const { most = Number.POSITIVE_INFINITY, full, changed } = this.options;
    const others = this.order.filter((one) => one !== place);
    const isMore = others.length === this.order.length;
    if (isMore && full && others.length >= most) {
      full();
      return;
    }
    this.order = isMore ? [...others, place].slice(-most) : others;
    this.refresh();
    changed?.();
  }

  private refresh(): void {
    for (const [place, row] of this.rows.source.entries()) row.picked = this.order.includes(place);
    this.rows.refresh();
  }
}
