/*
 * Registers the memories frame, loaded on demand, and the rule for its red dot.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';

export default defineFeature({
  frames: { AbhijnanaView: () => import('./AbhijnanaView.ts') },
  rules: {
    checkAbhijnana: () => Object.values(App.flash.abhijnanaDict).some(({ isRedAll }) => isRedAll),
  },
});
