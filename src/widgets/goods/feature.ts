import { defineFeature } from '#core/contributions';
import { registerPart } from '#engine';
import { GoodsItemRenderer } from './GoodsItemRenderer.ts';
import { GoodsItemView } from './GoodsItemView.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    GoodsItemRenderer: GoodsItemRenderer;
    GoodsItemView: GoodsItemView;
  }
}

registerPart('GoodsItemRenderer', GoodsItemRenderer);
registerPart('GoodsItemView', GoodsItemView);

export default defineFeature({});
