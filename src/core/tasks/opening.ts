/** The main task that the opening story ends with. No deed finishes it. */
export const OPENING_TASK = 1;
