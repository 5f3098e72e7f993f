/*
 * Shows the goods and the price of the pass and starts the purchase. `initData` runs again on
 * every update, keeps the current bag for the button and swaps the button for the image once the
 * pass is bought.
 */
import { showPrice } from '#activities/BagRow';
import { buyBag, priceOf } from '#activities/bags';
import { closeWhenOver } from '#activities/closeWhenOver';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { type Button, type DisplayObject, Events } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { pass } from './activities.ts';

/** Sells the pass. */
export class PrivilegeBuyPopui extends PopUI {
  declare goodsList: PreviewList;
  declare rechargeBtn: Button;
  declare receiveImg: DisplayObject;
  private bag: FunnyBagData | undefined;

  override initEvent(): void {
    // The bag is read at the tap, so the latest one is bought; before there is one, a tap does
    // nothing.
    this.rechargeBtn.addEventListener(Events.TOUCH_TAP, () => this.bag && buyBag(this, this.bag));
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.initData);
    closeWhenOver(this, pass);
  }

  override initData(): void {
    const [bag] = App.funny.privilegeBuyVo?.bagList ?? [];
    // Without a record, what was shown last stays.
    if (!bag) return;
    this.bag = bag;
    const price = priceOf(bag);
    const isBought = bag.status === BagStatus.DONE;
    this.goodsList.goods = bag.getGoods();
    if (price) showPrice(this.rechargeBtn, price);
    showPart(this.rechargeBtn, !isBought);
    showPart(this.receiveImg, isBought);
  }
}
