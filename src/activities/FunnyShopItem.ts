/*
 * Shows one bag of an activity as a ware and buys it on a tap. Everything on the cell is derived
 * anew in dataChanged from the first of the bag's goods, its price and how many are left. While
 * some are left the cost shows, and the button too if the bag is on sale; otherwise getImg does.
 */
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { buyBag, calls, isOnSale, priceOf } from './bags.ts';
import type { FunnyBagData } from './FunnyBagData.ts';

const UNLIMITED = 9999;
/** The best ones share a colour. */
const QUALITIES = 7;

/** A bag as a ware: a tap on its price buys it. */
export class FunnyShopItem extends BaseItemRenderer<FunnyBagData | undefined> {
  declare item: GoodsItemView;
  declare nameLab: Label;
  /** How many are left. */
  declare limitLab: Label;
  declare costLine: CostLine;
  declare buyBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    // The bag is read at the tap, so a reused cell buys what it holds now.
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => this.data && buyBag(this, this.data));
  }

  override dataChanged(): void {
    const { data: bag, initFinish } = this;
    if (!initFinish || !bag) return;
    const [goods] = bag.getGoods();
    const price = priceOf(bag);
    const left = bag.totalGet - bag.haveGet;
    // Quality 9 gives quality7, and a bag without goods quality1.
    this.skinState = `quality${Math.min(goods?.quality ?? 1, QUALITIES)}`;
    this.item.data = goods ?? null;
    this.nameLab.text = goods?.name ?? '';
    // A total of 5 with 2 taken shows 3; totals from UNLIMITED up show no number.
    this.limitLab.text =
      bag.totalGet < UNLIMITED && left > 0 ? Language.getString('activity_left', left) : '';
    if (price && 'goods' in price) this.costLine.price = price.goods;
    showPart(this.costLine, left > 0);
    showPart(this.buyBtn, left > 0 && isOnSale(bag));
    showPart(this.getImg, left <= 0);
    showDot(this.buyBtn, calls(bag));
  }
}
