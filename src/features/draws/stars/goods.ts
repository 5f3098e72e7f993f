/** What houses are built of. */
export const BRICK = 319_301_601;

/** The kinds of houses. */
export const House = { PLAIN: 1, GOLDEN: 2 } as const;

/** Jade for a golden house, and the stars that a house of each kind lights. */
export const GOLDEN_PRICE = 100;
export const lights = { [House.PLAIN]: 1, [House.GOLDEN]: 4 };
