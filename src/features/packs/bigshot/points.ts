/** What each unit of money that is recharged counts. */
export const CHARGE_POINTS = 10;
