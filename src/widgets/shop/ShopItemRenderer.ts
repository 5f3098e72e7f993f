/*
 * Draws one record of a shop as a card and carries a tap on it through to the purchase.
 * dataChanged fills the whole card from the record and from what the player has, and runs again on
 * events about the shop, held goods and VIP. A tap takes one of three ways: a free record goes
 * straight to the purchase, those of the ASKING shops go through an Alert, and the others open
 * BuyFrame. ShopOffer and ShopSmallItem inherit all of this.
 */
import { GObj } from '#core/GObj';
import { gate, passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { enough } from '#core/goods/enough';
import { HELD_EVENTS } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { isBargain, shopGates } from '#core/shop/gates';
import { conditionOf, priceOf, ShopType } from '#core/shop/rules';
import { ShopGoodsInfo } from '#core/shop/ShopGoodsInfo';
import { GEvent } from '#core/tables/GEvent';
import type { ShopTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { TextKey } from '#core/text/TextTable';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { shrinkToFit } from '#widgets/base/shrinkToFit';
import { Alert } from '#widgets/dialogs/Alert';
import { canPay } from '#widgets/dialogs/canPay';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { shelfInks } from '../look/index.ts';
import { BuyFrame, buy, wareOf } from './BuyFrame.ts';

/** The names of monies, by their kinds. */
const moneyNames: Record<number, TextKey | undefined> = {
  1: '1',
  2: '2',
  3: '32',
  4: '457',
  5: '470',
  6: '471',
  10: '474',
  12: '479',
  13: '490',
  14: '491',
  15: '489',
  16: '492',
  19: '496',
};

/**
 * The kind of condition that is worded with 'task2' instead of 'public026'.
 */
const CHAPTER = 13;
/** The best qualities share a colour. */
const QUALITIES = 7;
/**
 * Kept free of the name in all: a card 148 wide leaves it 140.
 */
const NAME_MARGIN = 8;
/** Shops whose goods are bought one by one, after a question. */
const ASKING: readonly number[] = [ShopType.PROPS, ShopType.GOAL];
/**
 * A card redraws on them, and hands them to sendOnce along with its purchase.
 */
export const SHOP_EVENTS = [GEvent.SHOP_VIP, GEvent.BLACK_SHOP_UPDATE] as const;

/**
 * A kind that the table lacks, such as 11, gives an empty name.
 */
const moneyName = (type: number): string => {
  const key = moneyNames[type];
  return key ? Language.getString(key) : '';
};

/** Goods on a shelf: what a shop sells, its price, and how many are left. All of it is the button. */
export class ShopItemRenderer extends BaseItemRenderer<ShopTemp | undefined> {
  declare nameTxt: Label;
  declare priceTxt: Label;
  declare itemView: ImageIcon;
  declare countLab: Label;
  declare buyBtn: Button;
  declare moneyIcon: ImageIcon;
  /** Takes the place of the price once none is left. */
  declare soldOutImg: DisplayObject;
  declare priceGroup: DisplayObject;
  /** What it takes to buy here. */
  declare needgradeTxt: Label;
  declare needGroup: DisplayObject;
  declare limitLab: Label;
  /** Marks a reduced price. */
  declare actImg: DisplayObject;
  declare discountLab: Label;
  /** Without it the button wears the dot. */
  declare redPoint: DisplayObject | undefined;

  /** The price as the player can pay it, and as he can't. */
  protected readonly inks: readonly [number, number] = [shelfInks.price, shelfInks.short];

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__clickItemHandler, this);
    this.listen([...SHOP_EVENTS, ...HELD_EVENTS, GEvent.VIP_INFO_UPDATE], this.dataChanged);
  }

  override dataChanged(): void {
    const { data, initFinish } = this;
    // ShopShelf sets undefined when it has no offer; the card then keeps its last content.
    if (!initFinish || !data) return;
    const goods = wareOf(data);
    const price = priceOf(data);
    const left = ShopGoodsInfo.canBuyCount(data);
    const { discount = 0 } = data;
    // A quality of 9 gives the state 'quality7'.
    this.skinState = `quality${Math.min(goods.quality, QUALITIES)}`;
    this.itemView.source = IconManager.getGoodsIconURL(goods.templateInfo?.icon);
    this.itemView.alpha = left > 0 ? 1 : 0.4;
    this.countLab.text = goods.count > 1 ? NumberUtil.goodsCount(goods.count) : '';
    this.showName(goods.name);
    this.moneyIcon.source = IconManager.getSmallIcon(price.tid);
    showPart(this.moneyIcon, price.count > 0);
    this.priceTxt.text = price.count ? NumberUtil.goodsCount(price.count) : Language.getString('shop_free');
    this.priceTxt.textColor = this.inks[enough(price) ? 0 : 1];
    this.limitLab.text = ShopGoodsInfo.isLimit(data) && left > 0 ? Language.getString('shop_left', left) : '';
    // The discount is the percentage still to be paid, so 70 reads −30%. A missing one would read
    // −100%, but the mark is shown only between 0 and 100.
    this.discountLab.text = `−${100 - discount}%`;
    showPart(this.actImg, discount > 0 && discount < 100);
    showPart(this.priceGroup, left > 0);
    showPart(this.soldOutImg, left <= 0);
    showDot(this.redPoint ?? this.buyBtn, isBargain(data));
    // A sold-out card doesn't say what it would take to buy.
    const need = left > 0 ? this.needOf(data) : '';
    this.needgradeTxt.text = need;
    showPart(this.needGroup, need !== '');
  }

  /** In one line, however long it is. */
  protected showName(name: string): void {
    this.nameTxt.text = name;
    shrinkToFit(this.nameTxt, this.width - NAME_MARGIN);
  }

  /** A word on what keeps the player from it. */
  protected needOf(goods: ShopTemp): string {
    // The VIP level comes first: a player at 1 before a record that asks for 3 reads about the 3,
    // and the other condition isn't looked at.
    const { nminvip = 0 } = goods;
    if (standing.vip() < nminvip) return Language.getString('so_2', nminvip);
    const [kind, need] = conditionOf(goods) ?? [0, 0];
    // Empty entries among the gates count as open.
    const isOpen = shopGates(goods).every((gate) => !gate || gate.test());
    return isOpen || !kind ? '' : Language.getString(kind === CHAPTER ? 'task2' : 'public026', need);
  }

  protected __clickItemHandler(): void {
    const { data } = this;
    // On the shelf's cards the button fills everything and stays when the goods are sold out, so
    // the stock is checked before any question or popup.
    if (!data || !passes(gate(() => ShopGoodsInfo.canBuyCount(data) > 0, '34'))) return;
    // It may run only after the question has been answered, so gates and money are checked here
    // rather than at the tap.
    const take = () => {
      if (!passes(...shopGates(data)) || !canPay(priceOf(data))) return;
      withBagRoom([wareOf(data)], () => void sendOnce(this, () => buy(data), SHOP_EVENTS));
    };
    // A gift needs no question.
    if (!priceOf(data).count) {
      take();
      return;
    }
    // BuyFrame makes the checks of `take` itself, once a count is picked.
    if (!ASKING.includes(data.type)) {
      GObj.create(BuyFrame).show(data);
      return;
    }
    const cost = `${NumberUtil.goodsCount(data.price)} ${moneyName(data.moneytype)}`;
    Alert.show(Language.getString('shop11', cost), null, null, take);
  }
}
