import { App } from '#core/App';
import { partsOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { doubleRepair, REPAIR, ringSkills } from './growth.ts';

/** Whether a skill of the ring can be raised. */
export const isRingDue = (): boolean =>
  App.cp.isMarried && partsOf(ringSkills).some((skill) => canRaise(ringSkills, skill));

export const isRepairDue = (): boolean => canRaise(doubleRepair, REPAIR);
