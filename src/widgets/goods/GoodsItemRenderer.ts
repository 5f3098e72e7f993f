import type { GoodsInfo } from '#core/data/GoodsInfo';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import type { GoodsItemView } from './GoodsItemView.ts';

/** A goods cell as the row of a list. */
export class GoodsItemRenderer extends BaseItemRenderer<GoodsInfo | null> {
  declare item: GoodsItemView;

  override dataChanged(): void {
    if (this.item) this.item.data = this.data;
  }
}
