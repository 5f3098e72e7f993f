/** The type of the map on which couples fight each other, and the map. */
export const CP_ARENA_SCENE = 47;
export const CP_ARENA_MAP = 47001;
