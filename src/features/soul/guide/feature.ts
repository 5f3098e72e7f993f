/*
 * Hooks the guides into the game: their red point rules, and a tab whose view is imported when it
 * is first asked for.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { soulTabs } from '../core/soulTabs.ts';
import { guideRules } from './rules.ts';

/**
 * Declares the two rules that take a number, so that calls to them are type checked.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkSoulEvoOneRedPoint(type: number): boolean;
    checkSoulUpOneRedPoint(subType: number): boolean;
  }
}

export default defineFeature({
  rules: guideRules,
  tabs: {
    [UIConst.SOUL]: [{ ...soulTabs.guides, id: 'SoulGuideView', view: () => import('./SoulGuideView.ts') }],
  },
});
