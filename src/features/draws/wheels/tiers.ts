import type { BagRecord } from '#activities/records';

type Prize = Pick<BagRecord, 'conditionList'>;

/** The tray on which a prize lies, from 1. */
export const tierOf = ({ conditionList: [first] }: Prize): number => first?.p1 ?? 1;
export const isGrand = ({ conditionList: [first] }: Prize): boolean => first?.p2 === 1;

/** The draws that so much money brings: each tray takes as many as it has prizes, and what each costs rises. */
export function chancesFor(money: number, prices: readonly number[], slots: number): number {
  let left = money;
  let chances = 0;
  for (const price of prices) {
    const bought = Math.min(Math.floor(left / price), slots);
    left -= bought * price;
    chances += bought;
    if (bought < slots) break;
  }
  return chances;
}
