/*
 * Shows the goods from getTianShenShopGoods on a shelf, with a purse for the money they cost.
 * SHOP_VIP runs initData again, so the first drawing and later ones take the same path.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { BaseUI } from '#widgets/base/BaseUI';
import type { ShopShelf } from '#widgets/shop/ShopShelf';
import { showPurse } from './showPurse.ts';

/** The shop of the gods. */
export class GodShopView extends BaseUI {
  declare shelf: ShopShelf;

  override initEvent(): void {
    showPurse(this, StaticData.TIDS_GOODS_301901602, {
      name: Language.getString('exchange_gods_name'),
      relic: 'moon',
      scale: 0.85,
    });
    this.listen(GEvent.SHOP_VIP, this.initData);
  }

  /**
   * Does nothing before initFinish, as the event may come while the shelf is not there yet.
   */
  override initData(): void {
    if (this.initFinish) this.shelf.show(App.shop.getTianShenShopGoods(), { offer: true });
  }
}
