/** From one day of the week to the next. Three of them fill the width. */
export const DAY_WIDTH = 129;
