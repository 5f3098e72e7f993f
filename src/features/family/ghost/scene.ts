import { StaticData } from '#core/tables/StaticData';

/** The type of the boss's map. */
export const GHOST_MAP = 39;
export const GHOST_MAP_ID = 39_001;

/** What one inspiration costs. */
export const cheerCost = { tid: StaticData.TID_JADE_ID, count: 20 };
/** So many inspirations count for one boss. */
export const MOST_CHEERS = 10;

/** Rankings, by the keys under which they are asked for. */
export const GhostRank = { FAMILIES: 'family_ghost_rank', MEMBERS: 'family_ghost_attack' } as const;
/** Places that the ranking of the members shows. */
export const ATTACK_PLACES = 10;

/** Previews: what each fight brings, and what a boss leaves its family, by its quality. */
export const Preview = { PART: 553, FAMILY: 554 } as const;
