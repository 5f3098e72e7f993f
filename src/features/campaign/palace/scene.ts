/** The type of the palace's map. */
export const PALACE_MAP = 914;

/** The page of the boss screen. */
export const PALACE_PAGE = 3;

/** In jade, for whoever doesn't want to wait for the way back. */
export const REVIVAL_PRICE = 20;

/** The previews of the two rolls, by the week. */
export const Roll = { NORMAL: 57, VIP: 58 } as const;
