export const DAY_SECONDS = 86400;

/** Server days begin at midnight UTC+8, on every device. */
const ZONE_SECONDS = 8 * 3600;

/** The second at which the server day of the given second began. */
export function dayStart(second: number): number {
  return Math.floor((second + ZONE_SECONDS) / DAY_SECONDS) * DAY_SECONDS - ZONE_SECONDS;
}
