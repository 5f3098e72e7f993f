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

/** A row for each entry of the calendar, the earliest hour first. */
export function weekRows(): WeekRow[] {
  const rows = byOpening(StaticData.DAY_CALENDAR).map(({ openTime }, row): WeekRow => {
    const cells = WEEK.map((day) => [
      ownWeekday(day, openTime),
      StaticData.WEEK_CALENDAR[day]?.nameList[row] ?? '',
    ]);
    return { hour: hourOfDay(openTime), names: Object.fromEntries(cells) };
  });
  return rows.sort((a, b) => a.hour.localeCompare(b.hour));
}
