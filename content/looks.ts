/** The robe that a new player has chosen with the sex. */
export const FIRST_ROBE = '20000';

/** The first fashion that somebody makes: the chosen colours, in silk. Nobody else on the road wears it. */
export const FIRST_FASHION = '20014';

const QUALITIES = 7;
const swords = Array.from({ length: QUALITIES }, (_, index) => String(10_211 + index));

/** How a sword of a quality looks in the hand, as long as no other look lies over it. */
export const swordOf = (quality: number): string => swords[Math.min(quality, QUALITIES) - 1] ?? '';

/** Whether somebody wears what everybody finds, and no look that was won. */
export const isPlain = (look: string): boolean => !look || look === FIRST_ROBE || swords.includes(look);

export const plainLooks = { robes: [FIRST_ROBE], swords };
