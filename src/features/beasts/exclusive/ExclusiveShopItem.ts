/*
 * Draws one offer of the shop and handles taps on it. draw works out what is left, whether the
 * linked card still needs goods and whether the money is there; it runs again when money, goods,
 * shop or cards change. The tap handler checks stock and card afresh but takes the answer about
 * the money from isBuy, which the last draw stored.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { msgTip, toChars } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { priceOf } from '#core/shop/rules';
import { ShopGoodsInfo } from '#core/shop/ShopGoodsInfo';
import { ShopMsgProxy } from '#core/shop/ShopMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import type { ShopTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { type Button, type EngineEvent, Events, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { ExclusiveVo } from './ExclusiveVo.ts';
import { figureOf } from './figures.ts';

/** Goods of the exclusive shop. Those of a card show whom it was made for. */
export class ExclusiveShopItem extends BaseItemRenderer<ShopTemp> {
  declare itemView: GoodsItemView;
  declare subjectView: SubjectView;
  declare nameLab: Label;
  declare ownerLab: Label;
  declare limitLab: Label;
  declare buyBtn: Button;
  declare moneyIcon: ImageIcon;
  /** Why there is nothing to buy. */
  declare soldOutImg: Label;
  /** The player has the money. */
  private isBuy = false;

  override initEvent(): void {
    // One listener on the whole row serves portrait and button alike; the handler tells them apart
    // by the target of the tap.
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
    this.listen(
      [GEvent.FUNNY_USER_UPDATE, GEvent.GOODS_UPDATE, GEvent.SHOP_VIP, GEvent.EXCLUSIVE_INFO_UPDATE],
      this.dataChanged,
    );
  }

  /** The card that the goods activate. */
  private get card(): ExclusiveVo | undefined {
    // Undefined for goods that belong to no card. Such goods have no portrait and no owner, and
    // only the stock limits them. The getter reads data, so it may be used only once the row has
    // some.
    return App.exclusive.itemDict[this.data.itemid];
  }

  protected override draw(data: ShopTemp): void {
    const { card } = this;
    const goods = Object.assign(GObj.create(GoodsInfo), { tid: data.itemid, count: data.count });
    const left = ShopGoodsInfo.canBuyCount(data);
    // With 3 left and a card that is not full, the offer stands. With 3 left and a full card, the
    // text says that the player has enough; with 0 left it says sold out, whatever the card is
    // like.
    const isOnSale = left > 0 && !card?.isFull;
    const figure = card && figureOf(card);
    this.itemView.data = goods;
    this.subjectView.show({ figure });
    this.nameLab.text = goods.name;
    this.ownerLab.text = card?.rankVo.name ?? '';
    // The number left is told only for goods with a limit, and only while they can be bought.
    this.limitLab.text = ShopGoodsInfo.isLimit(data) && isOnSale ? Language.getString('shop_left', left) : '';
    this.buyBtn.kind = data.price ? 'gold' : 'smallPrimary';
    this.buyBtn.label = data.price ? toChars(data.price) : Language.getString('shop_free');
    this.moneyIcon.source = data.price
      ? IconManager.getSmallIcon(IconManager.getTidByMoneyType(data.moneytype))
      : null;
    // Free goods have price 0, so they pass for a player without money too.
    this.isBuy = data.price <= App.shop.getMoneyByMoneyType(data.moneytype);
    showDot(this.buyBtn, this.isBuy);
    // Price button and money icon share the bottom of the row with the sold-out text, so they are
    // switched the opposite way.
    for (const part of [this.buyBtn, this.moneyIcon]) showPart(part, isOnSale);
    this.soldOutImg.text = Language.getString(left > 0 ? 'exclusive_enough' : 'shop_sold_out');
    showPart(this.soldOutImg, !isOnSale);
  }

  /** The button buys. Whoever taps the portrait wants to look at it. */
  private __tapHandler({ target }: EngineEvent): void {
    const { data } = this;
    // Taps on the goods icon are left to the icon.
    if (!data || this.itemView.contains(target)) return;
    // The order of the tests matters. Sold out and full come first and answer a tap on the
    // portrait as well; details open only for goods on sale, and the question of money arises only
    // for the button.
    if (ShopGoodsInfo.canBuyCount(data) <= 0) msgTip(Language.getString('34'));
    else if (this.card?.isFull) msgTip(Language.getString('exclusive_enough'));
    else if (!this.buyBtn.contains(target)) App.goods.showGoodsDetailsTid(data.itemid);
    else if (!this.isBuy) OutputAlert.show(priceOf(data).tid, data.price);
    else {
      // A fresh GoodsInfo describes what will arrive, with the count of the offer, so that
      // withBagRoom can judge it.
      const goods = Object.assign(GObj.create(GoodsInfo), { tid: data.itemid, count: data.count });
      withBagRoom([goods], () => {
        // The purchase names the entry of the shop by data.tid, not the goods by itemid as above.
        sendOnce(this, () => ShopMsgProxy.sendShopBuyGoods(data.tid, 1), [GEvent.SHOP_VIP]);
      });
    }
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ExclusiveShopItem: ExclusiveShopItem;
  }
}

registerPart('ExclusiveShopItem', ExclusiveShopItem);
