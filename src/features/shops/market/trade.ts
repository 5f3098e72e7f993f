import type { Sale } from '../auction/records.ts';

// How goods are traded, as the client offers it and the server allows it.

/** By how much a bid has to rise, and in what steps prices are set: a tenth of the lowest price, in fives. */
export const stepOf = (lowest: number): number => 5 * Math.max(1, Math.round(lowest / 50));

/** What a bid has to reach. */
export function nextBid({ curruser, currprice, startprice }: Sale): number {
  return curruser ? currprice + stepOf(startprice) : startprice;
}

/** What a player has paid for these goods already: a higher bid, or the fixed price, costs him the rest. */
export const stakeOf = (uid: number | string, { curruser, currprice }: Sale): number =>
  String(curruser) === String(uid) ? currprice : 0;

/** The highest price that can be asked. */
export const MOST_PRICE = 1_000_000;

/** Kinds of goods on the market; 0 is all of them. */
export const Trade = { GEAR: 1, FAIRY_ITEMS: 2 } as const;
