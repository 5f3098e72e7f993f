import type { Standing } from '#core/growth/Growth';

/** The wall of all servers rests around midnight: the first and the last second of a day at which it is open. */
const HOURS = [600, 85_800] as const;
/** Either lets a player go there. */
const [VIP, LEVEL] = [4, 365];

export const isWallOpen = (secondOfDay: number): boolean =>
  secondOfDay >= HOURS[0] && secondOfDay <= HOURS[1];

export const mayLeaveServer = ({ vip, level }: Pick<Standing, 'vip' | 'level'>): boolean =>
  vip() >= VIP || level() >= LEVEL;

/** Notes on a page of the wall, and the most letters on one of them. */
export const PAGE = 10;
export const LONGEST_NOTE = 60;

/** What leaving costs whoever was asked, on the first day. */
export const NEEDS_POINT = 555;

/** The couples of a server by the power of both together. */
export const COUPLE_RANK = 'couple_power_rank';
