import { App } from '#core/App';
import { registerPart } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { ShopShelf } from '#widgets/shop/ShopShelf';

/** The goods of a page. */
export class EightTrigramsExchangeView extends BaseUI {
  declare shelf: ShopShelf;
  private type = 0;

  override preData(page: number): void {
    this.type = page;
    this.initData();
  }

  override initData(): void {
    const goods = App.shop.eightTrigramsGoods[this.type];
    if (!this.initFinish || !goods) return;
    goods.sort((a, b) => (b.sort ?? 0) - (a.sort ?? 0));
    this.shelf.show(goods);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    EightTrigramsExchangeView: EightTrigramsExchangeView;
  }
}

registerPart('EightTrigramsExchangeView', EightTrigramsExchangeView);
