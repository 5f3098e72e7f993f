/*
 * Lists what the couples' shop has on sale, sorted by the VIP grade needed. Each initData asks for
 * the goods again and gives the list a new collection.
 */
import { App } from '#core/App';
import { ShopType } from '#core/shop/rules';
import { ShopManager } from '#core/shop/ShopManager';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** What couples have won together buys here. */
export class TreasureHouseView extends BaseUI {
  declare itemList: List;

  override initData(): void {
    const goods = App.shop.goodsOnSale(ShopType.COUPLE).sort(ShopManager.compareGoodsByMinVip);
    this.itemList.dataProvider = new ArrayCollection(goods);
  }
}
