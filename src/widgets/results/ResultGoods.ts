import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import type { Label } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import type { GoodsItemView } from '../goods/GoodsItemView.ts';

/** A goods cell with the name of what lies in it. */
export class ResultGoods extends BaseItemRenderer<GoodsInfo> {
  declare item: GoodsItemView;
  declare nameTxt: Label;

  override dataChanged(): void {
    if (!this.item || !this.data) return;
    this.item.data = this.data;
    const name = this.data.templateInfo?.name ?? '';
    // A single word is written smaller rather than broken.
    this.nameTxt.maxLines = /[\s-]/.test(name) ? 2 : 1;
    this.nameTxt.text = name;
    this.nameTxt.textColor = GoodsQuality.getColorByQuality(this.data.quality);
  }
}
