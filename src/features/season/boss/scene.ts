/** Each beast has a map of its own; then they begin anew. */
export const BEASTS = 4;
export const FIRST_MAP = 67_001;

/** The map on which a season's beast waits. */
export const beastMap = (season: number) => FIRST_MAP + ((Math.max(1, season) - 1) % BEASTS);
