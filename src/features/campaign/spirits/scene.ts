/** The types of the maps of the god spirit and of the dark cave. */
export const SPIRIT_MAP = 915;
export const CAVE_MAP = 916;
