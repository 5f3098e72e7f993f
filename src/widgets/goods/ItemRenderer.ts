import type { GoodsInfo } from '#core/data/GoodsInfo';
import { ResourcesUtil } from '#core/ResourcesUtil';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import type { GoodsItemView } from './GoodsItemView.ts';

/** A goods cell on a card, as the row of a list. Without goods it keeps those that it showed. */
export class ItemRenderer extends BaseItemRenderer<GoodsInfo | null> {
  declare iconview: GoodsItemView;

  constructor() {
    super();
    this.skinName = ResourcesUtil.getSkinPath('ItemRendererSkin');
  }

  override dataChanged(): void {
    if (this.initFinish && this.data) this.iconview.data = this.data;
  }
}
