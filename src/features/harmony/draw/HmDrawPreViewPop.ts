/*
 * Fills the popup with one row for each tier, numbered from 1 because poolKey counts tiers from 1
 * as well.
 */
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { poolCount } from './rules.ts';

/** What can be won, tier by tier. */
export class HmDrawPreViewPop extends PopUI {
  declare itemList: List;

  override initData(): void {
    this.itemList.dataProvider = new ArrayCollection(
      Array.from({ length: poolCount() }, (_, index) => ({ index: index + 1 })),
    );
  }
}
