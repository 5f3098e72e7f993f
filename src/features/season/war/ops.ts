/** What the war order asks of the server: a level, all levels, a step of a quest, and in the last days points. */
export const WarOp = { OLD_LEVEL: 1, OLD_ALL: 2, QUEST: 3, POINTS: 4, LEVEL: 5, ALL: 6 } as const;
export type WarOp = (typeof WarOp)[keyof typeof WarOp];

/** What a level costs in the days after the season, in jade. */
export const LEVEL_PRICE = 80;
