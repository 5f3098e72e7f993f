/*
 * Registers the ring's two growths, its popup, loaded only when asked for, and its red point rule,
 * which needs just the skill's position because canRaise works from ringSkills.
 */
import { defineFeature } from '#core/contributions';
import { canRaise } from '#core/growth/raiseState';
import type { UpgradeTemp } from '#core/tables/templates';
import { doubleRepair, ringSkills } from './growth.ts';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkRingSkillRedPoint(ring: UpgradeTemp, index: number): boolean;
  }
}

export default defineFeature({
  growth: { doubleRepair, ringSkills },
  popups: { CpRingPopUi: () => import('./CpRingPopUi.ts') },
  rules: { checkRingSkillRedPoint: (_next, skill) => canRaise(ringSkills, skill) },
});
