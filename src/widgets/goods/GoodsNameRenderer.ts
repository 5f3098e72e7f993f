/*
 * Hands a row's goods to its cell and writes their name in the colour of their quality. Touches
 * are off for the row and all in it, so a tap here opens no details.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import type { Label } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import type { BaseItemView } from './BaseItemView.ts';

/** A goods cell with the name under it, for lists of rewards that only show. */
export class GoodsNameRenderer extends BaseItemRenderer<GoodsInfo | null> {
  declare item: BaseItemView;
  declare nameTxt: Label;

  override initView(): void {
    this.touchEnabled = this.touchChildren = false;
  }

  protected override draw(data: GoodsInfo): void {
    const { quality, templateInfo } = data;
    // The cell comes first, so that goods without a template still show in it.
    this.item.data = data;
    if (!templateInfo) return;
    this.nameTxt.text = templateInfo.name;
    this.nameTxt.textColor = GoodsQuality.getColorByQuality(quality);
  }
}
