/*
 * Makes the window and the shop known by name, loading each on demand, and supplies the rules for
 * their red dots.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { OFFER_LINES } from '../state/offerings.ts';
import { canExchange, isOfferingOpen, offeringsADay, waresOf } from './wares.ts';

/**
 * One ware that can be exchanged is enough, but only for a member of a family while offerings are
 * open.
 */
const checkOfferShopByType = (master: number): boolean =>
  isOfferingOpen() && App.family.info.isJoin && waresOf(master).some(canExchange);

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkOfferShopByType(type: number): boolean;
  }
}

export default defineFeature({
  frames: { FamilyOfferFrame: () => import('./FamilyOfferFrame.ts') },
  popups: { FamilyOfferShopPopui: () => import('./FamilyOfferShopPopui.ts') },
  rules: {
    checkOfferShopByType,
    checkOfferShopAll: () => OFFER_LINES.some(checkOfferShopByType),
    // Stays false until the offer has arrived, as the window's own button does.
    checkCanOffer: () => {
      const { info, familyOfferInfo } = App.family;
      return isOfferingOpen() && info.isJoin && !!familyOfferInfo && info.tributeCount < offeringsADay();
    },
  } satisfies Partial<RedPointRules>,
});
