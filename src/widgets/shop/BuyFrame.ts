/*
 * Shows a popup for one record of a shop and sends the purchase for the count picked in it. `show`
 * fills the parts from the record and keeps it for the tap on the button, which checks gates and
 * money, asks for bag room, and only then sends and disposes of the popup. `buy` and `wareOf`
 * stand apart because the cards on the shelf use them too.
 */
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { passes } from '#core/gates/passes';
import { isBargain, shopGates } from '#core/shop/gates';
import { priceOf, ShopType } from '#core/shop/rules';
import { ShopGoodsInfo } from '#core/shop/ShopGoodsInfo';
import { ShopMsgProxy } from '#core/shop/ShopMsgProxy';
import type { ShopTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import type { CountPicker } from '#widgets/dialogs/CountPicker';
import { canPay } from '#widgets/dialogs/canPay';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

/** Asks how many of some goods of a shop to buy: `GObj.create(BuyFrame).show(record)`. It ends with the purchase. */
export class BuyFrame extends PopUI {
  declare titleLab: Label;
  declare itemView: GoodsItemView;
  declare descLab: Label;
  declare limitLab: Label;
  declare countPicker: CountPicker;
  declare buyBtn: Button;
  private record: ShopTemp | null = null;

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
  }

  /**
   * Without a record nothing is shown at all, not even an empty popup.
   */
  override show(record?: ShopTemp): void {
    if (!record) return;
    this.record = record;
    const goods = wareOf(record);
    // The picker starts at 1, so its highest count must not be lower, even if canBuyCount gives 0.
    const left = Math.max(ShopGoodsInfo.canBuyCount(record), 1);
    const limit = ShopGoodsInfo.limitCount(record);
    this.titleLab.text = goods.name;
    this.itemView.data = goods;
    this.descLab.text = goods.templateInfo?.desc ?? '';
    this.limitLab.text = limit ? Language.getString('shop_left', left) : '';
    showPart(this.limitLab, limit > 0);
    this.countPicker.maxCount = left;
    this.countPicker.selectedCount = 1;
    this.countPicker.price = priceOf(record);
    showDot(this.buyBtn, isBargain(record));
    super.show();
  }

  /** Without the money the popup stays. */
  private __buyHandler(): void {
    const { record } = this;
    const { selectedCount: count, total } = this.countPicker;
    if (!record || !passes(...shopGates(record)) || !canPay(total)) return;
    // Record and count were read before this call, so the callback buys what was picked at the
    // tap, whenever it runs.
    withBagRoom([wareOf(record)], () => {
      buy(record, count);
      GObj.disposeObject(this);
    });
  }
}

/** Sends a purchase, of whichever shop the goods are. */
export function buy({ tid, type }: ShopTemp, count = 1): void {
  if (type === ShopType.BLACK) ShopMsgProxy.sendBlackShopBuyGoods(tid, count);
  else ShopMsgProxy.sendShopBuyGoods(tid, count);
}

/** What a record of a shop sells. */
export function wareOf({ itemid, count }: Pick<ShopTemp, 'itemid' | 'count'>): GoodsInfo {
  // A record whose count is 0 or missing sells a single piece.
  return Object.assign(GObj.create(GoodsInfo), { tid: itemid, count: count || 1 });
}
