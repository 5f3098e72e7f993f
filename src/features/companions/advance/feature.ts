/*
 * Registers the red point rules, the advance tabs and the pill popup; the views sit behind dynamic
 * imports and load only when asked for.
 */
import { defineFeature } from '#core/contributions';
import { companionPages } from '../hub/companionTabs.ts';
import { advanceRules } from './rules.ts';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkImmAdvanRedPointByParams(master: number, star: number, grade: number): boolean;
  }
}

export default defineFeature({
  rules: advanceRules,
  tabs: companionPages('advance', () => import('./advancePages.ts')),
  popups: { ImmortalPctPillView: () => import('./ImmortalPctPillView.ts') },
});
