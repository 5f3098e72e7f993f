import { DAY_SECONDS } from '#core/time/dayStart';

/** Day 0 stands for this one. */
const USUAL = 2;

const dayOf = (day: number) => day || USUAL;

/** How much of the event days is over after so many days of the week. Nobody gets further in between. */
export const awakeShare = (passed: number, days: readonly number[]): number =>
  days.reduce((sum, day) => sum + Math.min(Math.max(passed - dayOf(day) + 1, 0), 1), 0) / days.length;

/**
 * From when to when the current event day lasts, or the next one; the last one when all are over. Days count from 1 at
 * the base second.
 */
export function eventDay(base: number, days: readonly number[], now: number): [start: number, end: number] {
  const windows = days.map((day): [number, number] => {
    const start = base + (dayOf(day) - 1) * DAY_SECONDS;
    return [start, start + DAY_SECONDS];
  });
  return windows.find(([, end]) => end > now) ?? windows.at(-1) ?? [0, 0];
}
