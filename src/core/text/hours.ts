import { ClockManager } from '../time/ClockManager.ts';
import { DAY_SECONDS, weekday } from '../time/dayStart.ts';

/** "{18:30}" for an hour of the server's day, "{4@20:00}" for the day of the week on which it falls, Monday being 1. */
const MARKED = /\{(?:([1-7])@)?(\d{1,2}):(\d\d)\}/g;

const two = (value: number) => String(value).padStart(2, '0');

/** A moment on the player's own clock: "07:04". */
export const clockOf = (date: Date): string => `${two(date.getHours())}:${two(date.getMinutes())}`;

/** An hour of the server's day, in seconds, on the player's own clock. */
export function hourOfDay(secondOfDay: number): string {
  return clockOf(new Date((ClockManager.instance.midnightTime + secondOfDay) * 1000));
}

/** The day of the week that a moment has for the player: Monday is 1, Sunday 7. */
export const weekdayOf = (date: Date): number => date.getDay() || 7;

/** The player's day of the week at an hour of one of the server's: it may be the day before or after. */
export function ownWeekday(day: number, secondOfDay: number): number {
  const today = ClockManager.instance.midnightTime;
  return weekdayOf(new Date((today + (day - weekday(today)) * DAY_SECONDS + secondOfDay) * 1000));
}

/** Writes the hours of the server that are marked in a text as the player's own, and names the days that he has then. */
export function withOwnHours(text: string, nameOf: (day: number) => string): string {
  if (!text.includes(':')) return text;
  return text.replace(MARKED, (_, day: string | undefined, hours: string, minutes: string) => {
    const second = Number(hours) * 3600 + Number(minutes) * 60;
    return day ? nameOf(ownWeekday(Number(day), second)) : hourOfDay(second);
  });
}
