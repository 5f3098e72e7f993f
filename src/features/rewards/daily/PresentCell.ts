/*
 * Shows one item of a goods list as an icon with its name below.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GoodsItemRenderer } from '#widgets/goods/GoodsItemRenderer';

/** Goods of a gift in large, by their name. */
export class PresentCell extends BaseItemRenderer<GoodsInfo | undefined> {
  declare item: GoodsItemRenderer;
  declare nameLab: Label;

  override dataChanged(): void {
    const { data, initFinish } = this;
    // Until the skin is ready and data is there, nothing is touched.
    if (!initFinish || !data) return;
    this.item.data = data;
    this.nameLab.text = data.name;
  }
}
