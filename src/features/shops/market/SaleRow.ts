/*
 * Fills one row of the market's list from a `Sale`: icon, name in the colour of its quality, both
 * prices and a countdown. `initEvent` sets up the tap on the icon once, and `dataChanged` writes
 * everything anew for each sale that the row is given.
 */
import { GoodsQuality } from '#core/data/GoodsQuality';
import { toChars } from '#core/globals';
import { DateUtil } from '#core/text/DateUtil';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import type { BaseItemView } from '#widgets/goods/BaseItemView';
import type { Sale } from '../auction/records.ts';
import { tellOnTap, wareOf } from './wares.ts';

/** Goods on the market: what they are, their two prices, and how long bids are taken. */
export class SaleRow extends BaseItemRenderer<Sale | undefined> {
  declare item: BaseItemView;
  declare nameTxt: Label;
  declare currLab: Label;
  declare fixLab: Label;
  declare timeLab: TimeLabel;

  override initEvent(): void {
    tellOnTap(this.item);
  }

  override dataChanged(): void {
    // Does nothing until the row is set up and has a sale; an empty row keeps its last texts.
    const { data: sale, initFinish } = this;
    if (!initFinish || !sale) return;
    const goods = wareOf(sale);
    this.item.data = goods;
    this.nameTxt.text = goods.name;
    this.nameTxt.textColor = GoodsQuality.getColorByQuality(goods.quality);
    this.currLab.text = toChars(sale.currprice);
    this.fixLab.text = toChars(sale.price);
    // The last second still counts.
    this.timeLab.countTo(sale.endtime + 1, {
      over: 'vendue19',
      // Takes off the second added above, so with 10 seconds left the label counts 11 but shows
      // 10.
      format: (seconds) => DateUtil.formatDateBySec4(seconds - 1),
    });
  }
}
