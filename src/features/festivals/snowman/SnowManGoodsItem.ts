import type { DisplayObject } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { SnowChoice } from './SnowManGiftItem.ts';

/** Goods to choose from. */
export class SnowManGoodsItem extends BaseItemRenderer<SnowChoice | undefined> {
  declare item: GoodsItemView;
  declare tagImg: DisplayObject;

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    this.item.data = this.data;
    this.tagImg.visible = !!this.data.selected;
  }
}
