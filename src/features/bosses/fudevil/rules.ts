/** The type of the maps on which devils are fought. */
export const DEVIL_MAP = 952;

/** Devils that belong together. */
export const GROUP = 7;

/** The VIP grade from which nobody counts the challenges, and how many others have in a day. */
export const UNLIMITED = 8;
export const TRIES = 1;

/** Of both screens, alone and with the tabs that lead from one to the other. */
export const HEIGHTS = [740, 792] as const;
