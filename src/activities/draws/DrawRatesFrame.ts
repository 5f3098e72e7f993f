/*
 * Turns the bags of an activity's record into pairs of goods and percentage, and lists them in a
 * popup. The list reads from one collection, which is refilled whenever the record is drawn, and
 * hands each pair to a renderer for its own row.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { marked } from '#core/text/marked';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { PopUI } from '#widgets/base/PopUI';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { FunnyVo } from '../FunnyVo.ts';

interface Rate {
  goods: GoodsInfo;
  percent: number;
}

/** How likely each prize of a draw is. It opens with the record of the activity, whose bags say so in `p1`. */
export class DrawRatesFrame extends PopUI {
  declare rateList: List;
  private readonly rates = new ArrayCollection<Rate>();

  protected override draw(record?: FunnyVo | null): void {
    // Only the first goods of a bag count. A `p1` of '2.5' becomes 2.5, and one that is no number
    // becomes 0.
    const rates = (record?.bagList ?? []).map((bag) => ({
      goods: bag.getGoods()[0],
      percent: Number(bag.p1) || 0,
    }));
    // A bag without goods drops out here, because the row reads `goods.name` unchecked.
    this.rates.replaceAll(rates.filter(({ goods }) => goods));
  }

  override initView(): void {
    this.rateList.dataProvider = this.rates;
  }
}

export class DrawRateItem extends BaseItemRenderer<Rate | null> {
  declare item: GoodsItemView;
  declare nameLab: Label;
  declare rateLab: Label;

  protected override draw(data: Rate): void {
    const { goods, percent } = data;
    this.item.data = goods;
    this.nameLab.text = goods.name;
    this.rateLab.text = `${marked(String(percent))}%`;
  }
}
