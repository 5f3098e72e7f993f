/*
 * Decides when the cloak ring shows red points. The lowest rules ask whether the ring, a cloak's
 * stars, its meals or a set can be raised; the others join those answers upward, from cloak to set
 * to tab. They call each other through RedPointUtils, not directly.
 */
import { App } from '#core/App';
import { partsOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { cloakMeals, cloakSets, cloakStars, RING, ringLevel } from './growth.ts';

export const ringRules: Partial<RedPointRules> = {
  lordOfUpgBtnRedPoint: (ring) => canRaise(ringLevel, ring),
  lordOfPartRedPoint: (cloak) => canRaise(cloakStars, cloak),
  lordOfEatRedPoint: (cloak) => canRaise(cloakMeals, cloak),
  lordOfItemRedPoint: (cloak) =>
    RedPointUtils.lordOfPartRedPoint(cloak) || RedPointUtils.lordOfEatRedPoint(cloak),
  lordOfSkillActivate: (set) => canRaise(cloakSets, set),
  // A hidden set keeps its cloaks quiet too, as the tab reaches cloaks only through their sets. A
  // set without a first grade counts as not hidden.
  lordOfTotalRedPoint: (set) =>
    !App.lordOfRingManager.getSkillTemp(set, 1)?.hide &&
    (App.lordOfRingManager
      .getStarSubTypesBySkillTemp(set)
      .some((cloak) => RedPointUtils.lordOfItemRedPoint(cloak)) ||
      RedPointUtils.lordOfSkillActivate(set)),
  lordOfRingTogRedPoint: () =>
    RedPointUtils.lordOfUpgBtnRedPoint(RING) ||
    partsOf(cloakSets).some((set) => RedPointUtils.lordOfTotalRedPoint(set)),
};
