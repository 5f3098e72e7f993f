import { contributedTable } from '../contributions.ts';
import { type Gate, gate } from '../gates/passes.ts';
import { standing } from '../gates/standing.ts';
import { type Amount, amountsOf, shortOf } from '../goods/enough.ts';
import { heldCount } from '../goods/held.ts';
import { onceFor } from '../onceFor.ts';
import type { TextKey } from '../text/TextTable.ts';
import { partsOf } from './attributes.ts';
import type { Growth, Raiser } from './Growth.ts';

/** How far a part can be raised, whatever it costs. */
export interface Headroom {
  grade: number;
  /** The highest grade that it can have for now. */
  limit: number;
  /** Raises up to there. */
  room: number;
  /** Why there is no room: it is not open, or as far as it goes for now; or there is no higher grade. */
  shut?: 'closed' | 'top';
  /** Tells the player so. */
  refuse?: () => void;
}

/** What a raise would be, and whether it can be. */
export interface RaiseState extends Headroom {
  is: 'closed' | 'top' | 'short' | 'ready';
  /** How many raises it covers: fewer than asked for when the limit is near. */
  times: number;
  /** What all of them cost together. */
  cost: readonly Amount[];
  /** What lacks first. Where raises bring points, as much of it as leads to the next grade. */
  lack?: Amount;
}

const HIGHEST = 'skill006';

const byMaster = onceFor((table: Record<string, Growth>) => {
  const growths: Record<number, Growth[]> = {};
  for (const growth of Object.values(table)) {
    growths[growth.master] ??= [];
    growths[growth.master].push(growth);
  }
  return growths;
});

/** The growths of an upgrade system: one raises its parts, others may feed them. */
export const growthsOf = (master: number): readonly Growth[] =>
  byMaster(contributedTable('growth'))[master] ?? [];

/** The player of this client. */
export const player: Raiser = {
  ...standing,
  held: heldCount,
  raised(master, part) {
    const [growth] = growthsOf(master);
    return growth ? growth.grade(growth.state(), part) : 0;
  },
  stateOf: (growth) => growth.state(),
};

export function headroom<State extends object>(
  growth: Growth<State>,
  part: number,
  who: Raiser = player,
): Headroom {
  const { texts = {} } = growth;
  const grade = growth.grade(who.stateOf(growth), part);
  const top = growth.top(part);
  const limit = Math.min(growth.limit?.(who, part) ?? top, top);
  const shutBy = (shut: Headroom['shut'], { refuse }: Gate): Headroom => ({
    grade,
    limit,
    room: 0,
    shut,
    refuse,
  });
  const reached = (text: TextKey = HIGHEST) => gate(() => false, text);
  if (grade >= top) return shutBy('top', reached(texts.top));
  for (const one of growth.gates?.(who, part, grade) ?? [])
    if (one && !one.test()) return shutBy('closed', one);
  if (grade >= limit) return shutBy('closed', reached(texts.limit));
  return { grade, limit, room: raisesTo(growth, part, grade, limit, who) };
}

/** Whether a part can be raised so many times: what a button, its red dot and the server ask. */
export function raiseState<State extends object>(
  growth: Growth<State>,
  part: number,
  times = (growth.fills && growth.atOnce) || 1,
  who: Raiser = player,
): RaiseState {
  const head = headroom(growth, part, who);
  const lackFor = (raises: number) => shortOf(costOf(growth, part, head.grade, raises, who), 1, who.held);
  const most = Math.min(times, head.room);
  const covered = growth.fills && most ? affordable(growth, part, head.grade, most, who) : most;
  let lack = lackFor(covered);
  if (lack && growth.points) {
    lack = lackFor(Math.max(covered, raisesTo(growth, part, head.grade, head.grade + 1, who)));
  }
  const cost = costOf(growth, part, head.grade, covered, who);
  return { ...head, is: head.shut ?? (lack ? 'short' : 'ready'), times: covered, cost, lack };
}

/**
 * For red dots, which are asked all the time: the same as `raiseState` finds, without how often and for how much. Of
 * parts that rise evenly, those have one that are lowest.
 */
export function canRaise<State extends object>(growth: Growth<State>, part: number, times = 1): boolean {
  return isReady(growth, part, times) && !isAhead(growth, part, 1);
}

function isReady<State extends object>(growth: Growth<State>, part: number, times = 1): boolean {
  const { shut, grade, room } = headroom(growth, part);
  return !shut && !shortOf(costOf(growth, part, grade, growth.fills ? 1 : Math.min(times, room)));
}

/**
 * Whether a part that should rise evenly with others leaves one behind that could rise, by so many grades: more than one
 * where presses follow each other, so that nobody changes parts for each grade.
 */
export function isAhead<State extends object>(growth: Growth<State>, part: number, grades = 5): boolean {
  if (!growth.evenly) return false;
  const gradeOf = (one: number) => growth.grade(growth.state(), one);
  const lower = gradeOf(part) - grades;
  return partsOf(growth).some((other) => gradeOf(other) <= lower && isReady(growth, other));
}

/** What several raises cost together, the first one from `grade`. While points are gathered, the price stays. */
export function costOf(
  growth: Growth,
  part: number,
  grade: number,
  times = 1,
  who: Raiser = player,
): Amount[] {
  if (growth.points) return amountsOf(growth.cost(part, grade, who), times);
  if (times === 1) return amountsOf(growth.cost(part, grade, who));
  const steps = Array.from({ length: times }, (_, step) => amountsOf(growth.cost(part, grade + step, who)));
  return amountsOf(steps.flat());
}

/** How many raises are covered by what is held, from one to the most there may be. */
function affordable(growth: Growth, part: number, grade: number, most: number, who: Raiser): number {
  const affords = (times: number) => !shortOf(costOf(growth, part, grade, times, who), 1, who.held);
  // The price stays, and there may be thousands of them.
  if (growth.points) {
    const times = costOf(growth, part, grade, 1, who).map(({ tid, count }) => who.held(tid) / count);
    return Math.max(Math.floor(Math.min(most, ...times)), 1);
  }
  let times = 1;
  while (times < most && affords(times + 1)) times++;
  return times;
}

/** How many raises lead to a grade, at the least that each brings. */
function raisesTo<State extends object>(
  growth: Growth<State>,
  part: number,
  from: number,
  to: number,
  who: Raiser,
): number {
  const { points } = growth;
  if (!points) return to - from;
  const [least] = [points.gain(part, from, who)].flat();
  const missing = points.total(part, to) - points.have(who.stateOf(growth), part);
  return Math.max(Math.ceil(missing / least), 1);
}
