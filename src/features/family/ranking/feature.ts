/*
 * Offers the ranking popup by name and loads its code on demand.
 */
import { defineFeature } from '#core/contributions';

export default defineFeature({
  popups: { FamilyRankingFrame: () => import('./FamilyRankingFrame.ts') },
});
