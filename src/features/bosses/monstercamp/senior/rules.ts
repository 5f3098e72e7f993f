/** What a senior boss brings: its first goods are the owner's alone. */
export const SENIOR_PREVIEW = 648;
/** What a place in the ranking of its damage brings. */
export const PLACE_BOX = 649;
/** In jade: one more challenge. */
export const CHALLENGE = 100;
/** In percent: what an inspiration adds to the player's damage. */
export const INSPIRED = 10;
