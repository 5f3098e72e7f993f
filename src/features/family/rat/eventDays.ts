import { DAY_SECONDS } from '#core/time/dayStart';

/** Day 0 stands for this one. */
const USUAL = 2;

/**
 * From when to when the current event day lasts, or the next one; the last one when all are over. Days count from 1 at
 * the base second.
 */
export function eventDay(base: number, days: readonly number[], now: number): [start: number, end: number] {
  const windows = days.map((day): [number, number] => {
    const start = base + ((day || USUAL) - 1) * DAY_SECONDS;
    return [start, start + DAY_SECONDS];
  });
  return windows.find(([, end]) => end > now) ?? windows.at(-1) ?? [0, 0];
}
