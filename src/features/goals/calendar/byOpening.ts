import type { CalendarEntry } from '#core/tables/StaticData';

/** The entries of all days, the earliest first: each has its row in the week. */
export function byOpening(entries: Readonly<Record<string, CalendarEntry>>): CalendarEntry[] {
  return Object.values(entries).sort((a, b) => a.openTime - b.openTime);
}
