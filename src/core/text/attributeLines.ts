import { PlayerAttribute } from '../tables/PlayerAttribute.ts';
import type { AttrTemp } from '../tables/templates.ts';
import { Language } from './Language.ts';
import { grouped, marked } from './marked.ts';

/** The key of the line that joins the lower and the upper attack. */
export const ATTACK = 'atk|atkmax';

export interface AttributeLine {
  key: string;
  name: string;
  value: number;
  /** Rates count in tenths of a percent. */
  rate: boolean;
  /** The attack has one bound only, and its value is that bound. */
  single?: boolean;
}

export interface AttributeStyle {
  /** What becomes of each value before it is shown, such as its growth with a grade. */
  grow?: (value: number, key: string) => number;
  /** One attack of both bounds. */
  attack?: (lower: number, upper: number) => number;
  /** Whether plain attributes that stand at 0 get a line, too. */
  zeros?: boolean;
  /** Names by key, before the usual ones. */
  names?: Record<string, string>;
  /** Lines whose names hold one of these words are left out. */
  without?: readonly string[];
}

export const attackMean = (lower: number, upper: number) => Math.round((lower + upper) / 2);
/** Below this an attack is told as it is. */
const SMALL = 25;
/** The middle of both bounds, as a multiple of 5. */
const attackInFives = (lower: number, upper: number) =>
  lower + upper < 2 * SMALL ? attackMean(lower, upper) : 5 * Math.round((lower + upper) / 10);

/**
 * What an attribute record gives, line by line: the attack first, then the plain attributes and the rates in the
 * order of the language table.
 */
export function attributeLines(record: AttrTemp | undefined, style: AttributeStyle = {}): AttributeLine[] {
  if (!record) return [];
  const { grow = (value) => value, attack = attackInFives, zeros = false, names = {}, without = [] } = style;
  const read = (key: string) => Number(record[key]) || 0;
  const isThere = (key: string) => (zeros ? typeof record[key] === 'number' : read(key) !== 0);

  const lines: AttributeLine[] = [];
  if (isThere('atk') || isThere('atkmax')) {
    const [lower, upper] = ['atk', 'atkmax'].map((key) => (read(key) ? grow(read(key), key) : 0));
    lines.push({ key: ATTACK, rate: false, ...attackLine(lower, upper, attack, names) });
  }
  for (const [key, name] of Object.entries(PlayerAttribute.ATTR_NAMES)) {
    if (key === 'atk' || key === 'atkmax' || !isThere(key)) continue;
    lines.push({ key, name: names[key] ?? name, value: grow(read(key), key), rate: false });
  }
  for (const [key, name] of Object.entries(PlayerAttribute.ATTR_RATE_NAMES)) {
    if (!read(key)) continue;
    lines.push({ key, name: names[key] ?? name, value: grow(read(key), key), rate: true });
  }
  return lines.filter(({ name }) => !without.some((word) => name.includes(word)));
}

function attackLine(
  lower: number,
  upper: number,
  join: (lower: number, upper: number) => number,
  names: Record<string, string>,
): Pick<AttributeLine, 'name' | 'value' | 'single'> {
  if (lower > 0 && upper <= 0) return { name: Language.getString('public052'), value: lower, single: true };
  if (upper > 0 && lower <= 0) return { name: Language.getString('public053'), value: upper, single: true };
  const name = names[ATTACK] ?? Language.getString('attr01');
  return { name, value: lower > 0 ? join(lower, upper) : 0 };
}

/** A value as players read it: rates in percent. */
export function shownValue({ value, rate }: AttributeLine, decimals?: number): string {
  if (!rate) return grouped(value);
  const percent = value / 10;
  return `${decimals === undefined ? grouped(percent) : marked(percent.toFixed(decimals))}%`;
}
