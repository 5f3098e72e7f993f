import { words } from '#activities/words';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { Entry } from './CornucopiaView.ts';

/** A day of the bowl, with the first thing that it brings. */
export class CornucopiaItem extends BaseItemRenderer<Entry | null> {
  declare item: GoodsItemView;
  declare dayLab: Label;

  protected override draw(data: Entry): void {
    const { index, select, bag } = data;
    this.item.data = bag?.getGoods().at(-1) ?? null;
    // The row is chosen as a whole.
    this.item.touchEnabled = this.item.touchChildren = false;
    this.dayLab.text = words(bag?.bagTitle);
    this.skinState = index === select ? 'selected' : undefined;
  }
}
