import { StaticData } from '#core/tables/StaticData';
import { hourOfDay, ownWeekday } from '#core/text/hours';
import { byOpening } from './byOpening.ts';

const WEEK = [1, 2, 3, 4, 5, 6, 7] as const;

/** What has its hours in the week, as the player's clock and his days show them. */
export interface WeekRow {
  hour: string;
  /** By his own day of the week, what begins then. */
  names: Record<number, string>;
}

/** The entries of the calendar, the earliest hour first, and in it what comes every day. */
export function weekRows(): WeekRow[] {
  const rows = byOpening(StaticData.DAY_CALENDAR).map(({ openTime, name = '', week }, row): WeekRow => {
    const ownName = (day: number) => (!week.length || week.includes(day) ? name : '');
    const cells = WEEK.map((day) => [
      ownWeekday(day, openTime),
      StaticData.WEEK_CALENDAR[day]?.nameList[row] ?? ownName(day),
    ]);
    return { hour: hourOfDay(openTime), names: Object.fromEntries(cells) };
  });
  rows.sort((a, b) => a.hour.localeCompare(b.hour) || daysOf(b) - daysOf(a));
  return rows.reduce(joined, []);
}

const daysOf = ({ names }: WeekRow) => Object.values(names).filter(Boolean).length;

/** What begins at the same hour of other days needs no row of its own. */
function joined(rows: WeekRow[], next: WeekRow): WeekRow[] {
  const isFree = ({ hour, names }: WeekRow) =>
    hour === next.hour && WEEK.every((day) => !names[day] || !next.names[day]);
  const place = rows.findIndex(isFree);
  if (place < 0) return [...rows, next];
  const names = WEEK.map((day) => [day, rows[place].names[day] || next.names[day]]);
  return rows.with(place, { hour: next.hour, names: Object.fromEntries(names) });
}
