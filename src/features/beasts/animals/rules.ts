/*
 * Decides when the beasts ask for attention. A beast calls for a star that can be filled or a
 * skill that can be learnt, and the entrance calls as soon as one beast does.
 */
import { App } from '#core/App';
import { isopen } from '#core/gates/switches';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { skillsOf } from './beasts.ts';
import { beastSkills, divineBeasts, isStarNear } from './growth.ts';

const SWITCH = 1146;

/** Something can be done for a beast. */
export const beastCalls = (beast: number): boolean =>
  RedPointUtils.checkAnimalsUpgRedPoint(beast) ||
  skillsOf(beast).some((skill) => RedPointUtils.checkAnimalsSkillRedPoint(beast, skill));

export const beastRules: Partial<RedPointRules> = {
  // Being able to feed is not enough, since a few drops can be fed without reaching a star.
  checkAnimalsUpgRedPoint: (beast) => canRaise(divineBeasts, beast) && isStarNear(beast),
  checkAnimalsSkillRedPoint: (_beast, skill) => canRaise(beastSkills, skill),
  checkAnimalsEnterRedPoint: () =>
    isopen(SWITCH) && App.player.isDisplayAnimals() && App.animalsManager.beasts.some(beastCalls),
};
