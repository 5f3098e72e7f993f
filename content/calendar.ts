import type { CalendarEntry } from '#core/tables/StaticData';
import { calendarWay } from '#core/tasks/calendarWay';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { Content } from './define.ts';

/** From a second of the day to another one: every day, or on these of the week, Monday being 1. */
export type Hours = readonly [from: number, to: number, week?: readonly number[]];

/** What a feature has on the calendar. */
export interface Schedule {
  name: string;
  /** What there is to gain. */
  brings: string;
  /** The relic that stands for it. */
  sign: string;
  hours: readonly Hours[];
}

/** The days of what lasts from a second of the week, counted from Monday's midnight, to another one. */
export function daysOf(from: number, to: number): Hours[] {
  const days: Hours[] = [];
  for (let day = Math.floor(from / DAY_SECONDS); day * DAY_SECONDS < to; day++) {
    const midnight = day * DAY_SECONDS;
    days.push([Math.max(0, from - midnight), Math.min(DAY_SECONDS, to - midnight), [day + 1]]);
  }
  return days;
}

/** An hour of the calendar, open to everybody unless told otherwise. `{}` stand for its hours. */
export const calendarEntry = (
  [openTime, endTime, week = []]: Hours,
  fields: Pick<CalendarEntry, 'awardDesc' | 'jump' | 'name'> & Partial<CalendarEntry>,
): CalendarEntry => ({
  openTime,
  endTime: Math.min(endTime, DAY_SECONDS - 1),
  openDay: 0,
  week: [...week],
  con: {},
  bubbleTxt: '',
  timeDesc: '{} – {}',
  ...fields,
});

/** The pictures of an hour on the calendar, by its key there. */
export const calendarPictures = (key: string, sign: string): Record<string, string> =>
  Object.fromEntries(
    ['icons/calender', 'relic'].map((folder) => [`${folder}/${key}.png`, `relic/${sign}.png`]),
  );

/** The hours of a feature as the client knows them. Who may come is up to the way there. */
export function onCalendar(schedules: Readonly<Record<string, Schedule>>): Content {
  const hours = Object.entries(schedules).flatMap(([key, { name, brings, sign, hours }]) =>
    hours.map((hour, index) => ({
      key: `${key}_${index + 1}`,
      sign,
      entry: calendarEntry(hour, { name, awardDesc: brings, jump: calendarWay(key), isQuiet: true }),
    })),
  );
  return {
    constants: {
      StaticData: { DAY_CALENDAR: Object.fromEntries(hours.map(({ key, entry }) => [key, entry])) },
    },
    pictures: Object.assign({}, ...hours.map(({ key, sign }) => calendarPictures(key, sign))),
  };
}
