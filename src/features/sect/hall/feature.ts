import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { sectRules } from './rules.ts';

export default defineFeature({
  frames: {
    [UIConst.MARTIALART]: () => import('./MartialArtFrame.ts'),
    [UIConst.MARTIALARTSELF]: () => import('./MartialArtSelfFrame.ts'),
  },
  popups: { MartialArtDonationFrame: () => import('./MartialArtDonationFrame.ts') },
  rules: sectRules,
});
