import { defineFeature } from '#core/contributions';
import { canRaise } from '#core/growth/raiseState';
import { doubleRepair, ringSkills } from './growth.ts';

export default defineFeature({
  growth: { doubleRepair, ringSkills },
  popups: { CpRingPopUi: () => import('./CpRingPopUi.ts') },
  rules: { checkRingSkillRedPoint: (_next, skill) => canRaise(ringSkills, skill) },
});
