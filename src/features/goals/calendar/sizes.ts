/** From one day of the week to the next. Half of a fourth one shows that there are more. */
export const DAY_WIDTH = 110;
