/** How high the land is in which the chosen child stands. */
export const LAND = 292;
