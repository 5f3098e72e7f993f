/** The subject of its order, and the type of its gifts in `previewtemp`. */
export const WEEK_CARD = 76;
/** In currency units. */
export const WEEK_CARD_PRICE = 30;
export const WEEK_CARD_DAYS = 7;
