/*
 * Lists the goods the popup is opened with, or nothing at all when none are passed in.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** What is in a pack. */
export class DirectCrashBoxPopUi extends PopUI {
  declare goodsList: List;

  protected override draw(goods: readonly GoodsInfo[] = []): void {
    this.completeSkin();
    this.goodsList.dataProvider = new ArrayCollection([...goods]);
  }
}
