/** The robe that a new player has chosen with the sex. */
export const FIRST_ROBE = '20000';

/** The first fashion that somebody makes: the chosen colours, in silk. Nobody else on the road wears it. */
export const FIRST_FASHION = '20014';

/** What is worn on the road, from the plainest to the finest. */
const ROBES = [1, 2, 3, 8, 4, 9, 5, 13, 12, 10, 6, 11, 7].map((model) => 20_000 + model);
/** Somebody chooses from so many. */
const CHOICE = 5;

/** The robe of one of many people, finer the stronger he is, from 0 to 1. Those with the next numbers wear others. */
export function robeOf(one: number, strength: number): number {
  const plainest = Math.floor(strength * (ROBES.length - CHOICE));
  return ROBES[plainest + ((2 * one) % CHOICE)];
}

const QUALITIES = 7;
const swords = Array.from({ length: QUALITIES }, (_, index) => String(10_211 + index));

/** How a sword of a quality looks in the hand, as long as no other look lies over it. */
export const swordOf = (quality: number): string => swords[Math.min(quality, QUALITIES) - 1] ?? '';

/** Whether somebody wears what everybody finds, and no look that was won. */
export const isPlain = (look: string): boolean => !look || look === FIRST_ROBE || swords.includes(look);

export const plainLooks = { robes: [FIRST_ROBE], swords };
