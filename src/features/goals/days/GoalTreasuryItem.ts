/*
 * Shows one ware of the treasury and lets the player buy it. dataChanged fills the row from its
 * record, then hands over to updateDot for what depends on the player's purse. The events from
 * initEvent run updateDot alone, so name, price and remaining count change only when the row gets
 * its data again. A tap leads through a gate to the purchase frame.
 */
import { GoodsQuality } from '#core/data/GoodsQuality';
import { GObj } from '#core/GObj';
import { gate, passes } from '#core/gates/passes';
import { toChars } from '#core/globals';
import { enough } from '#core/goods/enough';
import { HELD_EVENTS } from '#core/goods/held';
import { priceOf } from '#core/shop/rules';
import { ShopGoodsInfo } from '#core/shop/ShopGoodsInfo';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import type { ShopTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { BuyFrame, wareOf } from '#widgets/shop/BuyFrame';

/** Goods of the treasury, with their price and how many are left. */
export class GoalTreasuryItem extends BaseItemRenderer<ShopTemp | undefined> {
  declare item: GoodsItemView;
  declare nameLab: Label;
  declare moneyIcon: ImageIcon;
  declare priceLab: Label;
  declare limitLab: Label;
  declare buyBtn: Button;

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    this.listen([GEvent.SHOP_VIP, ...HELD_EVENTS], this.updateDot);
  }

  override dataChanged(): void {
    const { data: record, initFinish } = this;
    // Without a record the row keeps the texts that it had.
    if (!initFinish || !record) return;
    const goods = wareOf(record);
    const price = priceOf(record);
    const { smbc = 0 } = record;
    const left = ShopGoodsInfo.canBuyCountOne(record);
    this.item.data = goods;
    this.nameLab.text = goods.name;
    this.nameLab.textColor = GoodsQuality.getColorByQuality(goods.quality);
    this.moneyIcon.source = IconManager.getSmallIcon(price.tid);
    this.priceLab.text = toChars(price.count);
    // A missing smbc counts as 0 and gives the text without numbers. With smbc 10 and one bought,
    // the label gets 9 and 10.
    this.limitLab.text = smbc > 0 ? Language.getString('shop10', left, smbc) : Language.getString('shop8');
    this.limitLab.textColor = left > 0 ? Color.G : Color.C;
    this.updateDot();
  }

  private updateDot(): void {
    const { data } = this;
    if (!data) return;
    showDot(this.buyBtn, RedPointUtils.shopDataItemRedPoint(data, StaticData.TID_GOODS_18));
    // The state changes the look only: __buyHandler asks for the remaining count, not for the
    // price.
    const isCovered = enough(priceOf(data));
    this.priceLab.textColor = isCovered ? Color.D : Color.C;
    this.buyBtn.skinState = isCovered ? undefined : 'later';
  }

  private __buyHandler(): void {
    const { data: record } = this;
    // The gate holds a function, so the count is read at the tap and not when the row was filled.
    if (record && passes(gate(() => ShopGoodsInfo.canBuyCount(record) > 0, '34')))
      GObj.create(BuyFrame).show(record);
  }
}
