/** Comes with each draw on the bridge, and pays in the shop below it. */
export const COIN = 319_601_601;

/** From this chapter on players hear of the seventh night. */
export const CHAPTER = 8;
