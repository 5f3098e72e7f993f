/*
 * Draws one stack of goods as a small icon with its formatted count, and opens the details of the
 * goods on a tap.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { NumberUtil } from '#core/text/NumberUtil';
import { Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';

/** Goods in small: picture and count. */
export class ManualVoItem extends BaseItemRenderer<GoodsInfo> {
  declare iconImg: ImageIcon;
  declare iconLabel: Label;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => {
      // The data is read at the time of the tap, so the listener still fits after the row has been
      // given other goods.
      if (this.data) App.goods.showGoodsDetails(this.data, false);
    });
  }

  protected override draw(data: GoodsInfo): void {
    this.iconImg.source = IconManager.getSmallIcon(data.tid);
    this.iconLabel.text = NumberUtil.goodsCount(data.count);
  }
}
