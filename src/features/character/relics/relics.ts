/*
 * Describes how the two relics grow, for client and server alike. A relic's number is its key
 * among the grades and finds its template, which names the goods and the highest grade.
 */
import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';

type Grades = Record<string, number>;

export const [LEFT, RIGHT] = [1, 2] as const;

/** The two relics that a cultivator carries. Each is awakened by goods of its own, and raised by others. */
export const relics: Growth<Grades> = {
  master: MasterType.SPECIAL_EQUIPMENT,
  state: () => App.player.speciaEquipInfo,
  // A relic without an entry still sleeps and counts as grade 0.
  grade: (grades, relic) => grades[relic] ?? 0,
  // The lower of the two limits holds. Without a template the top is 0.
  top: (relic) => Math.min(templateOf(relics, relic)?.maxgrade ?? 0, MaxLevel.SPECIAL_EQUIP_MAX_LEVEL),
  // Waking, from grade 0, takes one piece of the goods in p1. Later grades take the goods in cost,
  // in a number that follows the curve.
  cost: (relic, grade) => {
    const { p1, cost } = templateOf(relics, relic) ?? {};
    return grade ? { tid: Number(cost), count: growthCurve('cost', grade) } : { tid: Number(p1), count: 1 };
  },
  send: Outgoing.PlayerMsgProxy.specialEuipAdvance,
  event: GEvent.SPECIAL_EQUIP_UPDATE,
  texts: { top: 'public014' },
};

/** How far both are. */
export function pairGrade(): number {
  // The weaker relic decides: grades 5 and 3 give 3, and a sleeping one gives 0.
  const grades = relics.state();
  return Math.min(...[LEFT, RIGHT].map((relic) => relics.grade(grades, relic)));
}
