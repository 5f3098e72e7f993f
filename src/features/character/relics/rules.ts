/*
 * Lights the red point of one relic when it can be raised, and the common one when either can.
 */
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { LEFT, RIGHT, relics } from './relics.ts';

export const relicRules: Partial<RedPointRules> = {
  checkSpeciaEquipByType: (relic) => canRaise(relics, relic),
  checkSpeciaEquipRedPoint: () => [LEFT, RIGHT].some((relic) => canRaise(relics, relic)),
};
