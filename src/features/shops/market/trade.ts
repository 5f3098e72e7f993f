import type { Sale } from '../auction/records.ts';

// How goods are traded, as the client offers it and the server allows it.

/** By how much a bid has to rise, and in what steps prices are set: a tenth of the lowest price. */
export const stepOf = (lowest: number): number => Math.max(1, Math.floor(lowest / 10));

/** What a bid has to reach. */
export function nextBid({ curruser, currprice, startprice }: Sale): number {
  return curruser ? currprice + stepOf(startprice) : startprice;
}

/** Kinds of goods on the market; 0 is all of them. */
export const Trade = { GEAR: 1, FAIRY_ITEMS: 2 } as const;
