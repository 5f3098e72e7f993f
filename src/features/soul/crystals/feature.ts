/*
 * Contributes the dot rules, two tabs of the soul screen and one popup. The rules are imported at
 * once, as dots are needed before a page is open, while each view is loaded only when it is asked
 * for.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { soulTabs } from '../core/soulTabs.ts';
import { soulRules } from './rules.ts';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkCurrSoulAndCurrSoulRingRedPoint(soul: number, slot: number): boolean;
    checkCurrSoulForceAndCurrPillRedPoint(soul: number, pill: number): boolean;
  }
}

export default defineFeature({
  rules: soulRules,
  tabs: {
    [UIConst.SOUL]: [
      { ...soulTabs.souls, id: 'SoulView', view: () => import('./SoulView.ts') },
      { ...soulTabs.force, id: 'SoulSkillView', view: () => import('./SoulSkillView.ts') },
    ],
  },
  popups: { SoulUpSkillView: () => import('./SoulUpSkillView.ts') },
});
