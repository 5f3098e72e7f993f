/*
 * Shows one piece of goods as a cell with its name beneath the same data: setData fills both, and
 * getData gives the goods back, or null before that.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { Events, type Label } from '#engine';
import { BaseUI } from '../../base/BaseUI.ts';
import type { BaseItemView } from '../BaseItemView.ts';

/** Goods of a burst, with their name. */
export class RewardsGoodsItem extends BaseUI {
  declare baseItemView: BaseItemView;
  declare goodsName: Label;
  private goods: GoodsInfo | null = null;

  /**
   * Leaving the stage disposes of the item, so it cannot be taken off and put back.
   */
  override initEvent(): void {
    this.addEventListener(Events.REMOVED_FROM_STAGE, () => GObj.disposeObject(this));
  }

  getData(): GoodsInfo | null {
    return this.goods;
  }

  setData(goods: GoodsInfo): void {
    this.goods = goods;
    this.baseItemView.data = goods;
    if (goods.templateInfo) this.goodsName.text = goods.templateInfo.name;
  }
}
