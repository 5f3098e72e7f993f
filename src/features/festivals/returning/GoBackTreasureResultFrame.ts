/*
 * Shows the first of the goods it is handed and closes at a tap on its button. Further goods
 * aren't shown, and without any the item is left with no data.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { type Button, Events } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

/** What the fox has dug up. */
export class GoBackTreasureResultFrame extends PopUI {
  declare item: GoodsItemView;
  declare confirmBtn: Button;

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
  }

  protected override draw(goods?: readonly GoodsInfo[]): void {
    this.item.data = goods?.[0];
  }
}
