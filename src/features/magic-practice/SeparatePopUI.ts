import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { type Separation, separations } from './growth.ts';
import './SeparateItem.ts';

const PLACES = [0, 1, 2, 3];

/** A row of the list; one beyond the last separation has nothing to tell. */
export interface SeparateRecord {
  index: number;
  cfg?: Separation;
}

/** Other selves of the player, who practise along. */
export class SeparatePopUI extends PopUI {
  declare itemList: List;
  private readonly items = new ArrayCollection<SeparateRecord>([]);

  override initView(): void {
    this.itemList.dataProvider = this.items;
  }

  override initEvent(): void {
    this.listen(GEvent.VIP_INFO_UPDATE, this.initData);
  }

  override initData(): void {
    const list = separations();
    this.items.replaceAll(PLACES.map((index) => ({ index, cfg: list[index] })));
  }
}
