import { errorNull } from '../globals.ts';

const readers = {
  /** "15" */
  number: (text: string) => toNumber(text),
  /** "1,2,3" */
  numbers: (text: string) => text.split(/[,|]/).map(toNumber),
  /** "1,2|3,4" */
  rows: (text: string) => text.split('|').map((row) => row.split(',').map(toNumber)),
  /** "a|b" */
  texts: (text: string) => text.split('|'),
  /** "a,1|b,2" */
  fields: (text: string) => text.split('|').map((row) => row.split(',')),
  /** "1,20|2,40": a value for each key. */
  table: (text: string): Record<string, number> =>
    Object.fromEntries(text.split('|').map((entry) => [entry.split(',')[0], toNumber(entry.split(',')[1])])),
  /** Any data, written as JSON. */
  json: (text: string): unknown => JSON.parse(text),
};

const empty: { [Name in Shape]: () => Notation<Name> } = {
  number: () => 0,
  numbers: () => [],
  rows: () => [],
  texts: () => [],
  fields: () => [],
  table: () => ({}),
  json: () => undefined,
};

/** What a configuration text holds. */
export type Shape = keyof typeof readers;
export type Notation<Name extends Shape> = ReturnType<(typeof readers)[Name]>;

/** Reads a configuration text: "," stands between values, "|" between groups. An empty text holds nothing. */
export function parseNotation<Name extends Shape>(text: unknown, shape: Name): Notation<Name> {
  const source = String(text ?? '').trim();
  if (!source) return empty[shape]();
  try {
    return readers[shape](source) as Notation<Name>;
  } catch {
    errorNull(`No ${shape} can be read from the configuration text "${source}"`);
    return empty[shape]();
  }
}

function toNumber(text = ''): number {
  return Number(text) || 0;
}
