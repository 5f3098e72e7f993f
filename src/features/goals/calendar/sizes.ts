/** From one day of the week to the next. */
export const DAY_WIDTH = 120;
