/*
 * Declares what goods bring to the game. Importing it registers the parts at once, while each
 * popup's module loads when its function is called.
 */
import { defineFeature } from '#core/contributions';
import { goodsKinds } from './details/kinds.ts';
import './details/parts.ts';
import './parts.ts';

export default defineFeature({
  goodsKinds,
  popups: {
    GoodsDetailsFrame: () => import('./details/GoodsDetailsFrame.ts'),
    RewardsGoodsPopUi: () => import('./rewards/RewardsGoodsPopUi.ts'),
    RewardsGoodsView: () => import('./rewards/RewardsGoodsView.ts'),
  },
});
