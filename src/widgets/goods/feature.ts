import { defineFeature } from '#core/contributions';
import './parts.ts';

export default defineFeature({
  popups: {
    RewardsGoodsPopUi: async () => (await import('./rewards/RewardsGoodsPopUi.ts')).RewardsGoodsPopUi,
  },
});
