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

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    this.itemView.data = this.data.goodsInfo;
    this.hasGetImg.visible = false;
  }
}
