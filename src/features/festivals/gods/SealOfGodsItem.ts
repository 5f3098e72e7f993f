/*
 * Draws one member of a seal's group, shaded until its grade is above 0. It listens for no events
 * of its own and depends on the view setting its data again when something wakes.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import type { DisplayObject, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { gradeOf } from './seals.ts';

/** A member of a group: in the shade until it is awake. */
export class SealOfGodsItem extends BaseItemRenderer<GoodsInfo | undefined> {
  declare goodsItem: GoodsItemView;
  declare maskImg: DisplayObject;
  declare nameTxt: Label;

  constructor() {
    super();
    this.skinName = 'SealOfGodsItemSkin';
    // Neither the row nor the goods inside it take touches.
    this.touchEnabled = this.touchChildren = false;
  }

  override dataChanged(): void {
    const { data: goods } = this;
    if (!this.initFinish || !goods) return;
    const isAwake = gradeOf(goods.tid) > 0;
    this.maskImg.visible = !isAwake;
    this.goodsItem.showEffect = isAwake;
    this.nameTxt.text = goods.name;
    this.goodsItem.data = goods;
  }
}
