import type { GoodsInfo } from '#core/data/GoodsInfo';
import type { DisplayObject } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GoodsItemRenderer } from '#widgets/goods/GoodsItemRenderer';

/** How many of the goods belong to the function on view. Those behind them come with the next one. */
const OWN_GOODS = 2;

export class PreRewardGoodsItem extends BaseItemRenderer<GoodsInfo | undefined> {
  declare item: GoodsItemRenderer;
  declare timeImg: DisplayObject;

  override dataChanged(): void {
    const { data, initFinish } = this;
    if (!initFinish || !data) return;
    this.item.data = data;
    this.timeImg.visible = this.itemIndex >= OWN_GOODS;
  }
}
