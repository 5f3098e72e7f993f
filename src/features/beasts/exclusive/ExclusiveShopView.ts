/*
 * Fills a list with the goods of one shop type, the exclusive shop unless preData brings another.
 * The type is stored even before the view is built, and initData reads it once initFinish is set.
 */
import { App } from '#core/App';
import { ShopType } from '#core/shop/rules';
import type { ShopTemp } from '#core/tables/templates';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import './ExclusiveShopItem.ts';

/** The goods of the exclusive shop, or of another one whose type it is given. */
export class ExclusiveShopView extends BaseUI {
  declare goodsList: List;
  private readonly goods = new ArrayCollection<ShopTemp>([]);
  private shopType: number = ShopType.EXCLUSIVE;

  override preData(type?: number): void {
    if (type) this.shopType = type;
    this.initData();
  }

  override initView(): void {
    this.goodsList.dataProvider = this.goods;
  }

  override initData(): void {
    // A type without goods gives an empty list instead of an error.
    if (this.initFinish) this.goods.replaceAll(App.shop.getShopGoodsListByShopType(this.shopType) ?? []);
  }
}
