/*
 * Registers the emblem popup under its name, loaded on demand.
 */
import { defineFeature } from '#core/contributions';

export default defineFeature({
  popups: { FamilyEmblemPopui: () => import('./FamilyEmblemPopui.ts') },
});
