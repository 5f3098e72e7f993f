/*
 * Draws one place of the food list: the rune if there is one, or the plus sign when the data is
 * null or not yet set.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import type { DisplayObject } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { BaseItemView } from '#widgets/goods/BaseItemView';

/** A place for a rune that is to be eaten. */
export class RunesIntensifyItem extends BaseItemRenderer<GoodsInfo | null> {
  declare goodItem: BaseItemView;
  declare addImg: DisplayObject;

  override dataChanged(): void {
    if (!this.initFinish) return;
    this.goodItem.data = this.data ?? null;
    this.addImg.visible = !this.data;
  }
}
