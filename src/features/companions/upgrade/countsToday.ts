import type { Companion } from '#core/companions/Companion';
import { SHARED } from '#core/growth/Look';
import { costOf } from '#core/growth/raiseState';
import { paysToday } from '#widgets/goals/paysToday';

/** Whether the goals of today are about what a companion is raised with. */
export function countsToday({ level }: Companion): boolean {
  const [goods] = costOf(level, SHARED, 0);
  return !!goods && paysToday(goods.tid);
}
