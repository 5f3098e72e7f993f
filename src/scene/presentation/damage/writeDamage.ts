/** From where on a value is written in larger units; the text keeps to a width that fits over a head. */
const UNITS = [
  { from: 10_000_000_000, unit: 1_000_000_000, sign: 'B' },
  { from: 10_000_000, unit: 1_000_000, sign: 'M' },
] as const;

/** The number as it stands over a victim: 3482, 9104000, 12.5M. */
export function writeDamage(value: number): string {
  const scale = UNITS.find(({ from }) => value >= from);
  if (!scale) return String(Math.trunc(value));
  return Math.trunc((value / scale.unit) * 10) / 10 + scale.sign;
}
