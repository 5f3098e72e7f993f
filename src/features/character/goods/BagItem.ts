import { isBoxDue } from '#core/goods/canOpenBox';
import { registerPart } from '#engine';
import { GoodsItemRenderer } from '#widgets/goods/GoodsItemRenderer';

/** A cell of the bag. The page hears the tap, wherever the finger lands. */
export class BagItem extends GoodsItemRenderer {
  override initView(): void {
    this.item.setTouchEnabled(false);
  }

  override dataChanged(): void {
    super.dataChanged();
    this.item.showRedPoint = !!this.data && isBoxDue(this.data);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    BagItem: BagItem;
  }
}

registerPart('BagItem', BagItem);
