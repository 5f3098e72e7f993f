const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

/** A stretch of time in milliseconds; both ends belong to it. */
export type Hours = readonly [start: number, end: number];

/** A clock's time, "18:30", as milliseconds after midnight. */
const timeOf = (text: string): number => Number(text.slice(0, 2)) * HOUR + Number(text.slice(3, 5)) * MINUTE;

/** The stretch "18:30,18:40" on the day that begins at midnight. */
export function hoursOf(text: string, midnight: number): Hours {
  const [start, end] = text.split(',');
  return [midnight + timeOf(start), midnight + timeOf(end)];
}

export const isWithin = ([start, end]: Hours, now: number): boolean => start <= now && now <= end;

/** The first of several stretches that holds a moment: "12:00,13:00|18:00,19:00". */
export function stretchAt(text: string, midnight: number, now: number): Hours | undefined {
  const stretches = text ? text.split('|') : [];
  return stretches.map((one) => hoursOf(one, midnight)).find((one) => isWithin(one, now));
}
