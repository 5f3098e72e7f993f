/** What the player does with a title. */
export const WEAR = 1;
export const TAKE_OFF = 2;
