/** The places of the season's great pages in their frame. */
export const SeasonTab = { ORDER: 0, COPY: 1, BOSS: 2, TRADE: 3 } as const;

/** Where quests and tasks lead, by their numbers in `jumps`. */
export const Way = { SEALS: 30514, COPY: 30515, BOSS: 30516 } as const;
