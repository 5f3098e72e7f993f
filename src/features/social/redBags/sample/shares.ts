import type { Rolls } from '#core/seededRandom';

/** What is left of a bag: gold, and for how many. */
export interface Pot {
  pot: number;
  left: number;
}

/** Takes a share out of a bag: by luck, up to double the usual one, and so that each of the others gets something. */
export function drawShare(bag: Pot, luck: Rolls): number {
  const { pot, left } = bag;
  const most = Math.min((2 * pot) / left, pot - left + 1);
  const count = left === 1 ? pot : Math.max(1, Math.floor(luck.between(1, most)));
  bag.pot -= count;
  bag.left--;
  return count;
}
