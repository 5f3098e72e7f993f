/** The type of the hunting ground. Its damage theme stands with the rules of the scene. */
export const HUNT_MAP = 48;
export const HUNT_MAP_ID = 48_001;
export const HUNT_FRAME = 'FamilyObiterFrame';
export const HUNT_SWITCH = 1141;
/** Seconds of one hunt. */
export const HUNT_LASTS = 180;
/** The second of the day that the configuration writes as 1230. */
export const secondOf = (time: number): number => Math.floor(time / 100) * 3600 + (time % 100) * 60;
/** So many rides a day bring goods. All count for the ranking. */
export const PAID_RIDES = 3;
/** The boxes of the ranking, by place. */
export const HUNT_BOX = 604;
export const HUNT_PLACES = 20;

/** The templates of the beasts are told apart by their types. */
export const quarryType = (index: number): number => 10 * HUNT_MAP + index;
export const QUARRY = 3;
