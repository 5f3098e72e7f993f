import { Language } from '#core/text/Language';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const UNITS = [
  { from: DAY, unit: DAY, next: HOUR, text: 'plaque_days' },
  { from: HOUR, unit: HOUR, next: MINUTE, text: 'plaque_hours' },
  { from: 0, unit: MINUTE, next: 1, text: 'plaque_minutes' },
] as const;

/** The two largest units, short enough for a plaque in any language: "2d 3h". */
export function timeLeft(seconds: number): string {
  const { unit, next, text } = UNITS.find(({ from }) => seconds >= from) ?? UNITS[2];
  return Language.getString(text, Math.floor(seconds / unit), Math.floor((seconds % unit) / next));
}
