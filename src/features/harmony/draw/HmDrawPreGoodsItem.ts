import type { GoodsInfo } from '#core/data/GoodsInfo';
import type { DisplayObject } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

interface Prize {
  goodsInfo: GoodsInfo;
  /** Its tier, and its place there from 1. */
  floor: number;
  index: number;
}

/** A prize of a tier. It can be won again and again. */
export class HmDrawPreGoodsItem extends BaseItemRenderer<Prize | undefined> {
  declare itemView: GoodsItemView;
  declare hasGetImg: DisplayObject;

  protected override draw(data: Prize): void {
    this.itemView.data = data.goodsInfo;
    this.hasGetImg.visible = false;
  }
}
