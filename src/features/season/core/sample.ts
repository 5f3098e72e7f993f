import type { Activity } from '#activities/Activity';
import { DAY_SECONDS, dayNumber } from '#core/time/dayStart';
import { type ActivityBook, activityBook, type BookOptions } from '#server/core/activityBook';
import type { Player } from '#server/Player';

/** The day of a server on which its first season begins, and how many days lie between two beginnings. */
const FIRST = 15;
const CYCLE = 28;

/** So many days a season lasts. Afterwards it is on show a little longer, and then the next one is announced. */
export const runs = { first: FIRST, every: CYCLE, days: 24, shown: 2 };
export const announced = { first: FIRST, every: CYCLE, days: 24, shown: 2, ahead: 2 };

/** Seasons count from 1. */
function seasonAt(player: Player, start: number): number {
  return 1 + Math.max(0, Math.floor((dayNumber(player.opened, start) - FIRST) / CYCLE));
}

/** The season that is on, or the next one. */
export function seasonOf(player: Player): number {
  const { start } = player.game.calendar.run(SEASON, player.opened);
  return seasonAt(player, start + announced.ahead * DAY_SECONDS);
}

/** The days of a season that lie behind the player. */
export const daysSince = (player: Player): number => Math.max(0, player.day - FIRST) % CYCLE;

/** The name of the whole season in the calendar. */
export const SEASON = 'season';

/** A season's activity: `p1` of its record is the number of the season. */
export function seasonBook(row: Activity, { own, ...options }: BookOptions): ActivityBook {
  return activityBook(row, {
    runs,
    backbanner: 'banner',
    own: (player, state) => ({ ...own?.(player, state), p1: seasonOf(player) }),
    ...options,
  });
}
