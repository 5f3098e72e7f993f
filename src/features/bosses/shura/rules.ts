import { DropPlace } from '../../campaign/hub/activity.ts';

/** The page of the boss screen. */
export const SHURA_PAGE = 0;

/** The type of the maps on which these bosses are fought. */
export const SHURA_MAP = 951;

/** Challenges that one can have, and the seconds in which one comes back. */
export const TALES = { most: 10, period: 1800 } as const;

/** The server needs a moment to raise a boss. */
export const GRACE = 2;

/** Where something can drop for a while, and what always drops there. */
export const DROPS = DropPlace.TALE;

const GROUP = 1000;

/** The first of a group is its master, who never fights. */
export const isMaster = (tid: number): boolean => tid % GROUP === 0;
export const groupOf = (tid: number): number => Math.trunc(tid / GROUP);

/** What a boss leaves, by its preview. */
export const SPOILS = 3;

/** In the line of bosses, before the first and behind the last one. */
export const EDGE = 6;
