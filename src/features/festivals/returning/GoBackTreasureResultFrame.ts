import type { GoodsInfo } from '#core/data/GoodsInfo';
import { type Button, Events } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

/** What the fox has dug up. */
export class GoBackTreasureResultFrame extends PopUI {
  declare item: GoodsItemView;
  declare confirmBtn: Button;
  private goods: readonly GoodsInfo[] = [];

  override preData(goods?: readonly GoodsInfo[]): void {
    this.goods = goods ?? [];
    this.initData();
  }

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
  }

  override initData(): void {
    if (this.initFinish && this.goods.length) this.item.data = this.goods[0];
  }
}
