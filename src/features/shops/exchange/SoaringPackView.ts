/*
 * Shows two independent halves: exchanges for a limited time in a list, and the lasting goods on a
 * shelf. Each half has its own method and its own events, so news about activities does not redraw
 * the shelf, and SHOP_VIP does not touch the list. Opening the view draws both.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { ArrayCollection, type DisplayObject, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import type { ShopShelf } from '#widgets/shop/ShopShelf';
import { treasuries } from './activities.ts';
import { showPurse } from './showPurse.ts';

/** The heavenly shop: exchanges that are over soon, and below them the goods that are always there. */
export class SoaringPackView extends BaseUI {
  declare offerGroup: DisplayObject;
  declare activityTime: TimeLabel;
  declare itemList: List;
  declare shelf: ShopShelf;
  /**
   * Bound to the list once in initView; later changes replace what it holds, so the list keeps its
   * provider.
   */
  private readonly datas = new ArrayCollection<FunnyBagData>();

  override initView(): void {
    this.itemList.dataProvider = this.datas;
  }

  override initEvent(): void {
    showPurse(this, StaticData.TIDS_GOODS_301901601, {
      name: Language.getString('exchange2'),
      relic: 'hourglass',
      scale: 0.85,
    });
    this.listen(GEvent.SHOP_VIP, this.showGoods);
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.showOffers);
  }

  override initData(): void {
    this.showOffers();
    this.showGoods();
  }

  /**
   * Activities without wares are left out first, so they neither keep the group visible nor set
   * the countdown.
   */
  private showOffers(): void {
    const records = treasuries().filter(({ bagList }) => bagList.length);
    this.datas.replaceAll(records.flatMap(({ bagList }) => bagList));
    showPart(this.offerGroup, records.length > 0);
    // treasuries sorts by showEnd, so the first record ends soonest: with ends at 500 and 300 the
    // label counts to 300, though wares of both are listed.
    if (records.length) this.activityTime.countTo(records[0].showEnd, { left: 'exchange11' });
  }

  private showGoods(): void {
    this.shelf.show(App.shop.getTianZunShopGoods());
  }
}
