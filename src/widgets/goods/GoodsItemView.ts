import type { GoodsInfo } from '#core/data/GoodsInfo';
import { neighbour } from '#core/neighbours';
import { Events } from '#engine';
import { BaseItemView } from './BaseItemView.ts';

const bags = neighbour('goods', { showGoodsDetails: (_goods: GoodsInfo, _fromBag: boolean): void => {} });

/** A goods cell that opens the goods' details. */
export class GoodsItemView extends BaseItemView {
  override initView(): void {
    super.initView();
    this.iconDisplay.touchEnabled = true;
    this.touchEnabled = false;
  }

  override initEvent(): void {
    this.iconDisplay.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  /** For screens that hear of a change in the bag. */
  updateCount(): void {
    this.updateNumTxt();
  }

  /** Whether the cell and all in it take touches. */
  setTouchEnabled(flag = true): void {
    this.touchEnabled = this.touchChildren = flag;
  }

  private __tapHandler(): void {
    if (this.data) bags.showGoodsDetails(this.data, false);
  }
}
