import type { GoodsInfo } from '#core/data/GoodsInfo';
import type { DisplayObject, Image } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

/** Goods with a number for a label: 2 for the first one there is, 1 for none. */
export type LabelledGoods = GoodsInfo & { labicon?: string };

/** Goods with a word on their corner. */
export class ShareVideoBagItem extends BaseItemRenderer<LabelledGoods | undefined> {
  declare item: GoodsItemView;
  declare labGroup: DisplayObject;
  declare labImg: Image;

  protected override draw(data: LabelledGoods): void {
    this.item.data = data;
    const label = (Number.parseInt(data.labicon ?? '1', 10) || 1) - 1;
    this.labGroup.visible = label > 0;
    this.labImg.source = label > 0 ? `core_json.item_lab${label}_png` : null;
  }
}
