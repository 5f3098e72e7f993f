/*
 * Shows the goods of the goal shop in their order, the time it is open and how many seals the
 * player holds. The time is written once, at set-up. Goods and purse are drawn by initData and
 * then each by its own event, so a change in what is held doesn't rebuild the list.
 */
import { App } from '#core/App';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { ShopType } from '#core/shop/rules';
import { ShopManager } from '#core/shop/ShopManager';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import type { ShopTemp } from '#core/tables/templates';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';

/** The shop that takes what kept goals bring. It stays open for a day after them. */
export class GoalTreasury extends BaseUI {
  declare timeLab: Label;
  declare itemList: List;
  private readonly goods = new ArrayCollection<ShopTemp>();

  override initView(): void {
    this.itemList.dataProvider = this.goods;
    const { startTime, endTime } = App.goal;
    // The shop closes DAY_SECONDS after the goals do. An end of 0 means that none is known, and &&
    // keeps it 0 instead of making it a date one day after zero.
    const days = [startTime, endTime && endTime + DAY_SECONDS].map((second) =>
      DateUtil.formatDateBySec3(second),
    );
    this.timeLab.text = Language.getString('goal11', days[0], days[1]);
  }

  override initEvent(): void {
    this.listen(GEvent.SHOP_VIP, this.updateView);
    this.listen(HELD_EVENTS, this.showPurse);
  }

  override initData(): void {
    this.updateView();
    this.showPurse();
  }

  private updateView(): void {
    const goods = App.shop.getShopGoodsListByShopType(ShopType.GOAL) ?? [];
    // Sorting works in place, so it is done on a copy and the list that the shop handed out keeps
    // its order.
    this.goods.replaceAll([...goods].sort(ShopManager.compareGoodsBySort));
  }

  private showPurse(): void {
    setScene(this, {
      name: Language.getString('goals_treasury'),
      note: Language.getString('goals_seals'),
      value: heldCount(StaticData.TID_GOODS_18),
      relic: 'wax-seal',
      scale: 0.85,
    });
  }
}
