import { defineFeature } from '#core/contributions';
import { goodsKinds } from './details/kinds.ts';
import './details/parts.ts';
import './parts.ts';

export default defineFeature({
  goodsKinds,
  popups: {
    GoodsDetailsFrame: async () => (await import('./details/GoodsDetailsFrame.ts')).GoodsDetailsFrame,
    RewardsGoodsPopUi: async () => (await import('./rewards/RewardsGoodsPopUi.ts')).RewardsGoodsPopUi,
    RewardsGoodsView: async () => (await import('./rewards/RewardsGoodsView.ts')).RewardsGoodsView,
  },
});
