import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { furnaceRules } from './rules.ts';

export default defineFeature({
  rules: furnaceRules,
  frames: {
    BlastFurnaceFrame: () => import('./BlastFurnaceFrame.ts'),
    [UIConst.POLY_SPIRIT]: () => import('./PolySpiritArrayFrame.ts'),
  },
  popups: { PolySpiritArrayPopUi: () => import('./PolySpiritArrayPopUi.ts') },
});
