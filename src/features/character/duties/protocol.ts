/** The reward boxes of a day, by which they are claimed and under which their contents are kept. */
export const DAY_BOX = 22;
