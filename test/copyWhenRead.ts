import { whenRead } from '#core/whenRead';

/** A copy of a record whose members are copied when they are first read: most tests never look at most tables. */
export function copyWhenRead<Source extends object>(
  source: Source,
  copied: <Value>(value: Value) => Value = copyOf,
): Source {
  const copy = {} as Source;
  for (const name of Object.keys(source) as (keyof Source)[])
    whenRead(copy, name, () => copied(source[name]));
  return copy;
}

/** `structuredClone` for plain data, several times as fast: each game has tens of thousands of rows. */
function copyOf<Value>(value: Value): Value {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map(copyOf) as Value;
  const copy = { ...value };
  for (const name in copy) if (typeof copy[name] === 'object') copy[name] = copyOf(copy[name]);
  return copy;
}

/** Titles and goods of shops keep their state in their tables, and a server may move its hours. */
const WRITTEN: readonly string[] = ['appelltemp', 'shoptemp', 'configtemp'];
const frozen = new WeakSet<object>();

let areRowsOwn = false;

/** For a file whose tests write into rows: from now on each game has rows of its own, until the file ends. */
export function ownRows(areOwn = true): void {
  areRowsOwn = areOwn;
}

/**
 * The tables of a game. Each has lists of its own, to which a test may add rows; the rows are the same for all games, so that
 * none is copied, and can't be written by a mistake.
 */
export function tablesOf<Source extends object>(source: Source): Source {
  const tables = {} as Source;
  for (const name of Object.keys(source) as (keyof Source & string)[])
    whenRead(tables, name, () =>
      areRowsOwn || WRITTEN.includes(name) ? copyOf(source[name]) : { ...freeze(source[name]) },
    );
  return tables;
}

function freeze<Value>(value: Value): Value {
  if (typeof value !== 'object' || value === null || frozen.has(value)) return value;
  frozen.add(value);
  for (const name in value) freeze(value[name]);
  return Object.freeze(value);
}
