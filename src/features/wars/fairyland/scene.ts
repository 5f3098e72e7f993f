/** The map of a match. */
export const FAIRYLAND_MAP = 4401;
/** Its towers, and the blows that each of them stands. */
export const TOWERS = 3;
export const TOWER_LIFE = 40;
/** Where its tasks lead. */
export const FAIRYLAND_WAY = 4404;
