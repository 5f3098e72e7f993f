import { defineFeature } from '#core/contributions';
import { goodsKinds } from './details/kinds.ts';
import './details/parts.ts';
import './parts.ts';

declare module '#core/text/textKeys' {
  interface TextKeys {
    goods_needs_level: 1;
    goods_needs_rebirth: 1;
    goods_sell_sure: 2;
  }
}

export default defineFeature({
  goodsKinds,
  popups: {
    GoodsDetailsFrame: async () => (await import('./details/GoodsDetailsFrame.ts')).GoodsDetailsFrame,
    RewardsGoodsPopUi: async () => (await import('./rewards/RewardsGoodsPopUi.ts')).RewardsGoodsPopUi,
    RewardsGoodsView: async () => (await import('./rewards/RewardsGoodsView.ts')).RewardsGoodsView,
  },
});
