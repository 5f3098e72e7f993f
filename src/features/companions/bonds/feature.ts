/*
 * Contributes the red-point rules, the evolution tab of the pets' frame and the bond popup. Both
 * views are imported only on demand, and the declaration adds the rule names that `RedPointRules`
 * needs for them.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { companionTabs } from '../hub/companionTabs.ts';
import { bondRules } from './rules.ts';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkImmLifeFerePoint(): boolean;
    checkImmLifePetPoint(): boolean;
    checkImmLifeTogPoint(line: number, subType: number, stage: number): boolean;
  }
}

export default defineFeature({
  rules: bondRules,
  tabs: {
    [UIConst.IMM_PET]: [
      { ...companionTabs.evolution, id: 'ImmortalEvoView', view: () => import('./ImmortalEvoView.ts') },
    ],
  },
  popups: { ImmortalLifeView: () => import('./ImmortalLifeView.ts') },
});
