export const DAY_SECONDS = 86400;

/** Server days begin at midnight UTC+8, on every device. */
const ZONE_SECONDS = 8 * 3600;

/** The second at which the server day of the given second began. */
export function dayStart(second: number): number {
  return Math.floor((second + ZONE_SECONDS) / DAY_SECONDS) * DAY_SECONDS - ZONE_SECONDS;
}

/** The date of the server day, as "2026-03-01". */
export const dateOf = (second: number): string =>
  new Date((second + ZONE_SECONDS) * 1000).toISOString().slice(0, 10);

/** The day of the week: Monday is 1, Sunday 7. */
export function weekday(second: number): number {
  // 1 January 1970 was a Thursday.
  return ((Math.round((dayStart(second) - dayStart(0)) / DAY_SECONDS) + 3) % 7) + 1;
}

/** The month of the server's calendar, counted from its beginning. */
export function monthNumber(second: number): number {
  const date = new Date((second + ZONE_SECONDS) * 1000);
  return date.getUTCFullYear() * 12 + date.getUTCMonth();
}

/** The day in a server's life; the opening day is day 1. */
export function dayNumber(opened: number, second: number): number {
  return Math.round((dayStart(second) - dayStart(opened)) / DAY_SECONDS) + 1;
}
