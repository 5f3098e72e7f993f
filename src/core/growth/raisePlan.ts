import { type Amount, amountsOf, shortOf } from '../goods/enough.ts';
import type { Growth, Raiser } from './Growth.ts';
import { costOf, headroom, player } from './raiseState.ts';

export interface PlanRules {
  /** How often one press raises each part. */
  each?: number;
  /** Goes on with the other parts where one can't be paid. */
  past?: boolean;
  who?: Raiser;
}

/** What one press for several parts raises. */
export interface RaisePlan {
  /** In turn. A part that is raised more than once stands here as often. */
  parts: readonly number[];
  /** What all of it costs together. */
  cost: readonly Amount[];
  /** What lacked first. */
  lack?: Amount;
  /** Tells why no part can be raised at all, whatever is held. */
  refuse?: () => void;
}

/**
 * Raises those parts first that are behind, each of them once, and ends at the first that can't be paid. A button for
 * all parts, its red dot and the server ask it.
 */
export function raisePlan<State extends object>(
  growth: Growth<State>,
  parts: readonly number[],
  { each = 1, past = false, who = player }: PlanRules = {},
): RaisePlan {
  const heads = parts.map((part) => ({ part, ...headroom(growth, part, who) }));
  let open = heads
    .filter(({ room }) => room > 0)
    .map(({ part, grade, room }) => ({ part, grade, room: Math.min(room, each) }));
  const raised: number[] = [];
  let cost: Amount[] = [];
  let lack: Amount | undefined;
  while (open.length) {
    const next = open.reduce((least, one) => (one.grade < least.grade ? one : least));
    const sum = amountsOf([...cost, ...costOf(growth, next.part, next.grade, 1, who)]);
    const missing = shortOf(sum, 1, who.held);
    lack ??= missing;
    if (missing && !past) break;
    if (!missing) {
      cost = sum;
      raised.push(next.part);
      next.grade++;
      next.room--;
    }
    if (missing || !next.room) open = open.filter((one) => one !== next);
  }
  const refuse = heads.some(({ shut }) => !shut) ? undefined : heads[0]?.refuse;
  return { parts: raised, cost, lack, refuse };
}
