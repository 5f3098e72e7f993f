/** Where those of the ladder fight. */
export const CROSS_ARENA_MAP = 1101;
