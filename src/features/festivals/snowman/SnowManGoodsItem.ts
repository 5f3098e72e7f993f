/*
 * Shows one of the goods to choose from, with a tag on the chosen one. SnowManGiftItem sets the
 * selected flag when it makes its goal.
 */
import type { DisplayObject } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { SnowChoice } from './SnowManGiftItem.ts';

/** Goods to choose from. */
export class SnowManGoodsItem extends BaseItemRenderer<SnowChoice | undefined> {
  declare item: GoodsItemView;
  declare tagImg: DisplayObject;

  protected override draw(data: SnowChoice): void {
    this.item.data = data;
    this.tagImg.visible = !!data.selected;
  }
}
