/*
 * Puts the goods of one page on the shelf and does so again when goods, stars or the shop change.
 * Before the view is built, or for a page without goods, it does nothing.
 */
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import type { ShopTemp } from '#core/tables/templates';
import { registerPart } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { ShopShelf } from '#widgets/shop/ShopShelf';
import { isFound } from './growth.ts';

/** The goods of a page. Scraps of pieces that are found are no longer sold, and stand last. */
export class EightTrigramsExchangeView extends BaseUI {
  declare shelf: ShopShelf;
  private type = 0;

  override preData(page: number): void {
    this.type = page;
    this.initData();
  }

  override initEvent(): void {
    this.listen([GEvent.GOODS_UPDATE, GEvent.ET_PART_STAR, GEvent.SHOP_VIP], this.initData);
  }

  override initData(): void {
    const goods = App.shop.eightTrigramsGoods[this.type];
    if (!this.initFinish || !goods) return;
    // Sorts the shop's own list in place, highest first; a ware without a number counts as 0.
    goods.sort((a, b) => (b.sort ?? 0) - (a.sort ?? 0));
    const isGone = ({ itemid }: ShopTemp) => isFound(App.eightTrigramsManager, itemid, heldCount);
    // Copies get their full limit as the count bought, so they stand as sold out while the shop's
    // own rows keep their numbers.
    const found = goods.filter(isGone).map((scrap) => ({ ...scrap, buyCount: scrap.smbc }));
    this.shelf.show([...goods.filter((ware) => !isGone(ware)), ...found]);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    EightTrigramsExchangeView: EightTrigramsExchangeView;
  }
}

registerPart('EightTrigramsExchangeView', EightTrigramsExchangeView);
