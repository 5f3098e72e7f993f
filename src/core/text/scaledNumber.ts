import { Language } from './Language.ts';
import { grouped, marked } from './marked.ts';

/** The large units in which numbers are shown, with the text that names them. */
const units = { 10000: 'public025', 100000000: 'public024' } as const;

/** How numbers from some size on are written. */
export interface Scale {
  from: number;
  unit: keyof typeof units;
  /** Decimals that are kept; the rest is cut off, or rounded. */
  decimals: number;
  rounded?: boolean;
  /** Writes so many decimals where there are any, instead of as many as it needs. */
  places?: number;
}

/**
 * A number in the unit of the first scale that it reaches, or else as it is. The units are those of languages that
 * count in ten thousands; one that counts in thousands names its own as "number_units": "K,M,B".
 */
export function scaledNumber(value: number, ...scales: readonly Scale[]): string {
  const scale = scales.find(({ from }) => value >= from);
  if (!scale) return grouped(value);
  const thousands = Language.getPattern('number_units');
  if (thousands) return inThousands(value, thousands.split(','));
  const { unit, decimals, rounded, places } = scale;
  const part = (rounded ? roundedPart : cutPart)(value, unit, decimals);
  const text = places === undefined || value % unit === 0 ? grouped(part) : marked(part.toFixed(places));
  return Language.getString(units[unit], text);
}

/** Three figures and a unit: 12.3K, 123K, 2.41M. */
function inThousands(value: number, names: string[]): string {
  const step = Math.min(names.length, Math.floor(Math.log10(value) / 3));
  const unit = 1000 ** step;
  const decimals = Math.max(0, 2 - Math.floor(Math.log10(value / unit)));
  return grouped(cutPart(value, unit, decimals)) + names[step - 1];
}

/** A number in a larger unit, cut after some decimals. Whole numbers are cut: 45600 are 4.56 units, not 4.55. */
export function cutPart(value: number, unit: number, decimals: number): number {
  const power = 10 ** decimals;
  return Math.trunc((value * power) / unit) / power;
}

function roundedPart(value: number, unit: number, decimals: number): number {
  const power = 10 ** decimals;
  return Math.round((value * power) / unit) / power;
}
