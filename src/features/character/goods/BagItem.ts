import { registerPart } from '#engine';
import { GoodsItemRenderer } from '#widgets/goods/GoodsItemRenderer';

/** A cell of the bag. The page hears the tap, wherever the finger lands. */
export class BagItem extends GoodsItemRenderer {
  override initView(): void {
    this.item.setTouchEnabled(false);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    BagItem: BagItem;
  }
}

registerPart('BagItem', BagItem);
