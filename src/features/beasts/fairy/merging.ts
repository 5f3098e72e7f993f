// How fairy items become others. Client and server reckon alike.

/** The kind of kinds of goods. */
export const FAIRY = 14;
/** In `p2` of an item that no merge and no melting may take. */
export const LOCKED = 1;

const BEST = 8;
/** Two of these become something better. */
export const RISING = [2, 4, 6] as const;
const LOCK_PRICE = 10;
const MELTED = 5;

/** Two of a quality make one of the next. Two of the best make another one of them. */
export const nextQuality = (quality: number): number => Math.min(quality + 2, BEST);

/** How many random attributes an item has. */
export const slotsOf = (quality: number): number => 1 + Math.floor(quality / 2);

/** How many attributes of two items can be kept: never all that the new one has. */
export const lockLimit = (quality: number): number => Math.floor(quality / 2);

/** Jade for so many kept attributes, each dearer than the one before. Without any the merge is free. */
export const lockPrice = (count: number): number => LOCK_PRICE * count * (count + 1);

/** What an item melts into. It is worth more than the two that it was made of. */
export const meltPoints = (quality: number): number => MELTED * 3 ** Math.floor((quality - 2) / 2);

/** The attributes of an item's `p5`. */
export const idsOf = (attributes: number | string | undefined): number[] =>
  String(attributes ?? '')
    .split(',')
    .map(Number)
    .filter(Boolean);
