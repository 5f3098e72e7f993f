/** The number under which the calendar and featured activities lead to the gift of the gods. */
export const GOD_GIFT_JUMP = 2401;
