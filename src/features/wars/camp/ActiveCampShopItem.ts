/*
 * Shows a ware of the camp's shop and starts its purchase. The data of a row is the number of a
 * bag, not the bag itself: the `bag` getter finds it in `App.funny.activeGoodVo` at each use. So a
 * change of the money or of the player's record only has to run `dataChanged` again. The goods and
 * their name are left to the nested `ActiveShopGoodItem`.
 */
import { buyBag, priceOf } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { amountsOf, enough } from '#core/goods/enough';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { shelfInks } from '#widgets/look/index';

/** Goods with their name. */
export class ActiveShopGoodItem extends BaseItemRenderer<GoodsInfo | undefined> {
  declare nameLab: Label;
  declare item: GoodsItemView;

  protected override draw(data: GoodsInfo): void {
    this.nameLab.text = data.name;
    this.item.data = data;
  }
}

/** A ware of the camp, by the number of its bag. */
export class ActiveCampShopItem extends BaseItemRenderer<number | undefined> {
  declare goodItem: ActiveShopGoodItem;
  declare limitLab: Label;
  declare priceGroup: DisplayObject;
  declare moneyIcon: ImageIcon;
  declare priceLab: Label;
  declare buyBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => this.bag && buyBag(this, this.bag));
    this.listen([GEvent.ACTIVE_CAMP_MONEY, GEvent.FUNNY_USER_UPDATE], this.dataChanged);
  }

  override dataChanged(): void {
    const { bag } = this;
    // Events can call this before the skin is ready or while the row has no bag.
    if (!this.initFinish || !bag) return;
    // With 5 in total and 2 taken, 3 are left. At 0 the price and the button give way to `getImg`.
    const left = bag.totalGet - bag.haveGet;
    const price = priceOf(bag);
    // Only a price in goods counts, and of that its first amount. Otherwise `cost` is undefined:
    // the row shows a count of 0 and gets no dot.
    const [cost] = price && 'goods' in price ? amountsOf(price.goods) : [];
    const canPay = !!cost && enough(cost);
    this.goodItem.data = bag.getGoods()[0];
    this.limitLab.text = Language.getString('activity_left', left);
    this.moneyIcon.source = IconManager.getSmallIcon(cost?.tid ?? 0);
    this.priceLab.text = NumberUtil.goodsCount(cost?.count ?? 0);
    this.priceLab.textColor = shelfInks[canPay ? 'price' : 'short'];
    // The plate and the area that takes the taps are separate parts of the skin, so they have to
    // be hidden together.
    for (const part of [this.priceGroup, this.buyBtn]) showPart(part, left > 0);
    showPart(this.getImg, left <= 0);
    showDot(this.buyBtn, left > 0 && canPay);
  }

  private get bag(): FunnyBagData | undefined {
    // The numbers start at 1: ware 1 is bag 0. A row without data asks for index -1 and gets
    // undefined.
    return App.funny.activeGoodVo?.bagList[(this.data ?? 0) - 1];
  }
}
