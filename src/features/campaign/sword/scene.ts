/** The type of the tower's maps; great rewards have boxes of the same type. */
export const SWORD_MAP = 918;
/** The boxes of the floors. */
export const FLOOR_BOX = 3;
export const SEATS = 3;
/** Floors that the tower shows at once. */
export const PAGE = 3;
