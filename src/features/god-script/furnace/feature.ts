/*
 * Registers the red point rules, frames and popup of the furnace and the array, and adds the
 * signatures of the rules to the shared interface.
 */
import { defineFeature } from '#core/contributions';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { furnaceRules } from './rules.ts';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkBlastDoRedPoint(): boolean;
    checkBlastHelpRedPoint(): boolean;
    checkGodScriptBlastItemRedPoint(subType: number): boolean;
    checktBlastItemDoRedPoint(template: UpgradeTemp): boolean;
  }
}

/**
 * The imports sit inside functions, so each module loads only when its entry is called.
 */
export default defineFeature({
  rules: furnaceRules,
  frames: {
    BlastFurnaceFrame: () => import('./BlastFurnaceFrame.ts'),
    [UIConst.POLY_SPIRIT]: () => import('./PolySpiritArrayFrame.ts'),
  },
  popups: { PolySpiritArrayPopUi: () => import('./PolySpiritArrayPopUi.ts') },
});
