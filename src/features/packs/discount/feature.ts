/*
 * Registers the discount activity and its view, which loads on first use.
 */
import { defineFeature } from '#core/contributions';
import { discountGift } from './activity.ts';

export default defineFeature({
  activities: [discountGift],
  popups: { DiscountGifView: () => import('./DiscountGifView.ts') },
});
