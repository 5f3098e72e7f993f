/*
 * Decides when the red dots of the hallows light up, by asking whether a hallow, its skill or one
 * of its lights can be raised.
 */
import { partsOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { hallowLights, hallowSkills, hallows, lightsOf, skillOf } from './growth.ts';

export const hallowRules: Partial<RedPointRules> = {
  checkUpgradeRed: (hallow) => canRaise(hallows, hallow),
  checkHallowSkillRed: (skill) => canRaise(hallowSkills, skill),
  checkHallowSmallRed: (light) => canRaise(hallowLights, light),
  // `doesCall` is declared further down, which works because it is read only when the rule runs.
  // It asks the three rules above through `RedPointUtils` and not this one, so the calls do not
  // circle.
  checkHallowsTogBtn: () => partsOf(hallows).some(doesCall),
};

/** Something can be done for a hallow, its skill or its lights. */
export const doesCall = (hallow: number): boolean =>
  RedPointUtils.checkUpgradeRed(hallow) ||
  RedPointUtils.checkHallowSkillRed(skillOf(hallow)) ||
  lightsOf(hallow).some((light) => RedPointUtils.checkHallowSmallRed(light));
