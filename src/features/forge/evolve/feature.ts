/*
 * Registers the growths, red dot rules, tabs and popups of evolution and golden pieces. Views and
 * popups are given as dynamic imports, so their code is fetched when the function is called.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { storeTabs } from '../core/storeTabs.ts';
import { evolution, evolutionMaster } from './evolution.ts';
import { evolutionRules } from './rules.ts';

/**
 * evolutionRules is a Partial of this interface, so a rule declared here but left out there still
 * compiles.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkStoreEvoMasRp(): boolean;
    checkStoreUpStarRedPoint(step: number, star: number): boolean;
    checkStoreUpStepRedPoint(step: number): boolean;
    checkStoreEvoRpByType(subType: number): boolean;
  }
}

export default defineFeature({
  growth: { evolution, evolutionMaster },
  rules: evolutionRules,
  tabs: {
    [UIConst.STORE]: [
      { ...storeTabs.goldenStars, id: 'StoreUpView', view: () => import('./StoreUpView.ts') },
      { ...storeTabs.evolution, id: 'StoreEvoView', view: () => import('./StoreEvoView.ts') },
    ],
  },
  popups: {
    // The key has to equal the name that StoreEvoView passes to popupByName.
    StoreEvoMasPopui: () => import('./StoreEvoMasPopui.ts'),
    StoreUpPopUi: () => import('./StoreUpPopUi.ts'),
  },
});
