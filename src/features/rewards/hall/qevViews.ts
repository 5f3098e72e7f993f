/*
 * Fills the reduced hall's log-in list with seven rows that carry just their number, 1 to 7, and
 * hands the gift frame its parcel.
 */
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { GiftFrame } from '#widgets/gifts/GiftFrame';
import { parcel } from './parcel.ts';

/** Log-ins of the reduced hall, as rows. */
export class RewardHallQevLoginView extends BaseUI {
  declare itemGroup: List;

  override initData(): void {
    this.itemGroup.dataProvider = new ArrayCollection([1, 2, 3, 4, 5, 6, 7].map((index) => ({ index })));
  }
}

export class SentTreasureQevView extends GiftFrame {
  override readonly gift = parcel;
}
