/** The type of the maps on which the towers' floors are won. */
export const TOWER_MAP = 913;

/** Floors that a screen shows at once. */
export const PAGE = 20;

/** What is sold beside the flames' tower, by the ids of the shop. */
export const FLAME_WARES = [990_011, 990_012, 990_013] as const;
