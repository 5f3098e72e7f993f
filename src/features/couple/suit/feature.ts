import { defineFeature } from '#core/contributions';
import { suitStars } from './growth.ts';

export default defineFeature({
  growth: { suitStars },
  popups: { CpSuitPopUI: () => import('./CpSuitPopUI.ts') },
});
