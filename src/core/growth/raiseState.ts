import { type Gate, gate } from '../gates/passes.ts';
import { standing } from '../gates/standing.ts';
import { type Amount, amountsOf, shortOf } from '../goods/enough.ts';
import { heldCount } from '../goods/held.ts';
import type { Growth, Raiser } from './Growth.ts';

/** How far a part can be raised, whatever it costs. */
export interface Headroom {
  grade: number;
  /** Grades up to the limit, or to the top. */
  room: number;
  /** Why there is no room: it is not open, or as far as it goes for now; or there is no higher grade. */
  shut?: 'closed' | 'top';
  /** Tells the player so. */
  refuse?: () => void;
}

/** What a raise would be, and whether it can be. */
export interface RaiseState extends Headroom {
  is: 'closed' | 'top' | 'short' | 'ready';
  /** How many grades it covers: fewer than asked for when the limit is near. */
  times: number;
  /** What all of them cost together. */
  cost: readonly Amount[];
  /** What lacks first. */
  lack?: Amount;
}

const HIGHEST = 'skill006';

/** The player of this client. */
const player: Raiser = {
  ...standing,
  held: heldCount,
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
  const gates: (readonly [shut: 'closed' | 'top', gate: Gate | false])[] = [
    ['top', gate(() => grade < top, texts.top ?? HIGHEST)],
    ...(growth.gates?.(who, part, grade) ?? []).map((one) => ['closed', one] as const),
    ['closed', gate(() => grade < limit, texts.limit ?? HIGHEST)],
  ];
  for (const [shut, one] of gates) {
    if (one && !one.test()) return { grade, room: 0, shut, refuse: one.refuse };
  }
  return { grade, room: limit - grade };
}

/** Whether a part can be raised by so many grades: what a button, its red dot and the server ask. */
export function raiseState<State extends object>(
  growth: Growth<State>,
  part: number,
  times = 1,
  who: Raiser = player,
): RaiseState {
  const head = headroom(growth, part, who);
  const covered = Math.min(times, head.room);
  const cost = costOf(growth, part, head.grade, covered, who);
  const lack = shortOf(cost, 1, who.held);
  return { ...head, is: head.shut ?? (lack ? 'short' : 'ready'), times: covered, cost, lack };
}

/** For red dots. */
export function canRaise<State extends object>(growth: Growth<State>, part: number, times = 1): boolean {
  return raiseState(growth, part, times).is === 'ready';
}

/** What several grades cost together, the first one from `grade`. */
export function costOf(
  growth: Growth,
  part: number,
  grade: number,
  times = 1,
  who: Raiser = player,
): Amount[] {
  const steps = Array.from({ length: times }, (_, step) => amountsOf(growth.cost(part, grade + step, who)));
  return amountsOf(steps.flat());
}
