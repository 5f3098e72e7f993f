/*
 * Decides when the red dots of the monsters light up. A monster is lit when a star or a level can
 * be raised, and a type when it can rise itself or one of its monsters is lit. The dot of the
 * whole page asks the tabs of its frame.
 */
import { partsOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { isAnyTabRed } from '#widgets/base/tabs';
import { MONSTER_FRAME, monsterLevels, monsterStars, monstersOf, monsterTypes } from './growth.ts';

export const monsterRules: Partial<RedPointRules> = {
  checkMonsterPoint: () => isAnyTabRed(MONSTER_FRAME),
  checkMonsterUpGrade: (monster) => canRaise(monsterLevels, monster),
  checkMonsterOne: (monster) => canRaise(monsterStars, monster) || canRaise(monsterLevels, monster),
  checkMonsterTypeUp: (type) => canRaise(monsterTypes, type),
  checkMonsterTypeGroup: (type) =>
    RedPointUtils.checkMonsterTypeUp(type) ||
    monstersOf(type).some((monster) => RedPointUtils.checkMonsterOne(monster)),
};

/**
 * Goes through all the types, and so through every monster that `monstersOf` lists for them.
 */
export const isAnyMonsterLit = (): boolean =>
  partsOf(monsterTypes).some((type) => RedPointUtils.checkMonsterTypeGroup(type));
