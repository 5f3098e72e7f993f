import { marked } from '#core/text/marked';

const UNITS = [
  { unit: 1_000_000_000, sign: 'B' },
  { unit: 1_000_000, sign: 'M' },
  { unit: 1000, sign: 'K' },
] as const;
/** Up to here a value is written out. */
const LONGEST = 10_000;
const DIGITS = 3;

/** The number as it stands over a victim, short enough for a head: 3,482, 12.4K, 1.24M. */
export function writeDamage(value: number): string {
  const whole = Math.trunc(value);
  if (whole < LONGEST) return marked(String(whole).replace(/(\d)(\d{3})$/, '$1,$2'));
  const { unit, sign } = UNITS.find(({ unit }) => whole >= unit) ?? UNITS[2];
  const places = 10 ** Math.max(0, DIGITS - String(Math.trunc(whole / unit)).length);
  return marked(`${Math.trunc((whole / unit) * places) / places}${sign}`);
}
