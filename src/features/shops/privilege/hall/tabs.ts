export const PRIVILEGE_HALL = 'PrivilegeHallFrame';

/** The tabs of the hall, as callers number them. */
export const HallTab = { TEN: 0, CARDS: 1, TIME: 2, PACK: 3, PEAK: 4 } as const;
