import { parseNotation } from '../data/notation.ts';
import { heldCount } from './held.ts';

export interface Amount {
  tid: number;
  count: number;
}

/** Goods and money: a template's text ("301901601" or "301901601,5|101201601,50"), or records. */
export type Cost = string | number | Amount | readonly Amount[];

/** What a cost asks for, each goods once. An id without a count is one of it. */
export function amountsOf(cost: Cost | undefined, times = 1): Amount[] {
  const sums = new Map<number, number>();
  for (const { tid, count } of read(cost)) sums.set(tid, (sums.get(tid) ?? 0) + count * times);
  return [...sums].filter(([tid, count]) => tid && count > 0).map(([tid, count]) => ({ tid, count }));
}

/** The first thing that lacks, and how much of it; nothing when bag and purse hold the cost. */
export function shortOf(
  cost: Cost | undefined,
  times = 1,
  held: (tid: number) => number = heldCount,
): Amount | undefined {
  for (const { tid, count } of amountsOf(cost, times)) {
    const lack = count - held(tid);
    if (lack > 0) return { tid, count: lack };
  }
  return undefined;
}

export function enough(cost: Cost | undefined, times = 1): boolean {
  return !shortOf(cost, times);
}

function read(cost: Cost | undefined): readonly Amount[] {
  if (typeof cost === 'object') return 'tid' in cost ? [cost] : cost;
  return parseNotation(cost, 'rows').map(([tid, count = 1]) => ({ tid, count }));
}
