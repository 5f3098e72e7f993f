import { int } from '../globals.ts';
import { ObjectUtil } from '../ObjectUtil.ts';

type Fields = Record<string, unknown>;

/** How a field of a message gets onto a record. An empty rule takes it as it is. */
export interface FieldRule<Name extends string = string> {
  /** Its name on the record; the message's own when absent. */
  to?: Name;
  /** The table on the record that holds it, under the numbers in its name. */
  into?: Name;
  /** Its name may go on behind the numbers, which says nothing. */
  goesOn?: boolean;
  /** Joins a table of the message with the one on the record, whose other entries stay. */
  merge?: boolean;
  /** Takes the whole part. */
  whole?: boolean;
  /** Values that say nothing and leave the record as it is. */
  except?: 'zero' | 'negative';
}

/**
 * The fields that a record takes, each with its new name or its rule. In a name `#` stands for a whole number, and
 * `*` for every field without a rule of its own:
 *
 *     applyFields(body, album, { cap: 'power', g_0: {}, 'g_#': { into: 'grades', whole: true }, '*': {} });
 */
export type FieldRules<Name extends string = string> = Record<string, Name | FieldRule<Name>>;

/** The members of a record; any name where nothing is known of them. */
export type NameIn<Target> = [keyof Target] extends [never] ? string : keyof Target & string;

interface Reader {
  exact: Map<string, FieldRule>;
  patterns: (readonly [pattern: RegExp, rule: FieldRule])[];
}

const readers = new WeakMap<FieldRules, Reader>();

/** Copies a message onto a record by rules, and answers the fields it took. A field without a rule is left out. */
export function applyFields<Target extends object>(
  body: object,
  record: Target,
  rules: FieldRules<NameIn<Target>>,
): string[] {
  const reader = readerOf(rules);
  return Object.keys(body).filter((field) => {
    const value = (body as Fields)[field];
    const found = ruleOf(reader, field);
    if (!found || value === undefined || isExcept(value, found.rule)) return false;
    take(record as Fields, found.rule, found.key, found.rule.whole ? int(value as number) : value);
    return true;
  });
}

function take(record: Fields, { to, into, merge }: FieldRule, key: string, value: unknown): void {
  if (into) {
    record[into] ??= {};
    (record[into] as Fields)[key] = value;
  } else if (merge && record[to ?? key]) {
    ObjectUtil.oto(value as object, record[to ?? key] as object);
  } else {
    record[to ?? key] = value;
  }
}

function isExcept(value: unknown, { except }: FieldRule): boolean {
  if (!except) return false;
  return except === 'zero' ? !value : !(Number(value) >= 0);
}

/** The rule of a field, and the key under which a table holds it. */
function ruleOf({ exact, patterns }: Reader, field: string): { rule: FieldRule; key: string } | undefined {
  const own = exact.get(field);
  if (own) return { rule: own, key: field };
  for (const [pattern, rule] of patterns) {
    const numbers = pattern.exec(field)?.slice(1);
    if (numbers) return { rule, key: (rule.into && numbers.join('_')) || field };
  }
  return undefined;
}

function readerOf(rules: FieldRules): Reader {
  const known = readers.get(rules);
  if (known) return known;
  const reader: Reader = { exact: new Map(), patterns: [] };
  for (const [name, written] of Object.entries(rules)) {
    const rule = typeof written === 'string' ? { to: written } : written;
    if (/[#*]/.test(name)) reader.patterns.push([patternOf(name, rule), rule]);
    else reader.exact.set(name, rule);
  }
  // "Every other field" comes last, wherever it is written.
  reader.patterns.sort(([a], [b]) => Number(a === ANY) - Number(b === ANY));
  readers.set(rules, reader);
  return reader;
}

/** A message must not exchange the class of a record. */
const ANY = /^(?!__proto__$)/;

function patternOf(name: string, { goesOn }: FieldRule): RegExp {
  const rest = goesOn ? '(?:_.*)?' : '';
  return name === '*' ? ANY : new RegExp(`^${name.replaceAll('#', '(\\d+)')}${rest}$`);
}
