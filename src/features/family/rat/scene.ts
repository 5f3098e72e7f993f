/** The type of the rat's burrow. */
export const RAT_MAP = 931;
export const RAT_SWITCH = 1147;
/** Seconds of a fight. */
export const RAT_LASTS = 60;
export const RAT_RANK = 'gold_rat';
export const RAT_PLACES = 20;

/** Previews: what the day's damage brings, and the boxes of the ranking. */
export const RatPreview = { DAMAGE: 607, RANK: 608 } as const;

/** The damage rewards are counted in hundreds of millions. */
export const DAMAGE_UNIT = 100_000_000;
/** A golden hammer lies in the burrow: every blow with it counts so much. */
export const HAMMER = 5000;
