/*
 * Shows the grand prizes of the recharge activity in a popup, one row for each tray. The popup
 * groups the bags by tier and fills its list again whenever the activity changes. Each row then
 * copies the goods of its tray into a collection of its own.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { PopUI } from '#widgets/base/PopUI';
import { isGrand, tierOf } from './tiers.ts';

interface Tray {
  tier: number;
  goods: readonly GoodsInfo[];
}

/** The grand prizes of all trays. */
export class CumulativeRechargePopUi extends PopUI {
  declare itemList: List;
  private readonly trays = new ArrayCollection<Tray>();

  override initView(): void {
    this.itemList.dataProvider = this.trays;
  }

  override initEvent(): void {
    this.listen(GEvent.FUNNY_USER_UPDATE, this.initData);
  }

  override initData(): void {
    // Without a running activity this is empty, and the list is cleared.
    const bags = App.funny.cumulativeRechargeVo?.bagList.filter(isGrand) ?? [];
    // The set leaves one entry per tier, and the sort puts the lowest tray on top.
    const tiers = [...new Set(bags.map(tierOf))].sort((a, b) => a - b);
    const first = (bag: FunnyBagData) => bag.getGoods()[0] ?? [];
    this.trays.replaceAll(
      tiers.map((tier) => ({ tier, goods: bags.filter((bag) => tierOf(bag) === tier).flatMap(first) })),
    );
  }
}

/** One of them. */
export class CumulativeRechargeItem extends BaseItemRenderer<Tray | null> {
  declare goodsList: List;
  private readonly goods = new ArrayCollection<GoodsInfo>();

  override initView(): void {
    this.goodsList.dataProvider = this.goods;
  }

  override dataChanged(): void {
    // Rows can be without data, and their list is not there before the view is built.
    if (this.initFinish && this.data) this.goods.replaceAll(this.data.goods);
  }
}
