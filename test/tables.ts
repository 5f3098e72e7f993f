import { whenRead } from '#core/whenRead';

/** Titles and goods of shops keep their state in their tables, and a server may move its hours. */
const WRITTEN: readonly string[] = ['appelltemp', 'shoptemp', 'configtemp'];

let areRowsOwn = false;

/** For a file whose tests write into rows: from now on each game has rows of its own, until the file ends. */
export function ownRows(areOwn = true): void {
  areRowsOwn = areOwn;
}

/**
 * The tables of a game, each made when it is first read: most tests never look at most tables. Each game has lists of its own,
 * to which a test may add rows; the rows are the same for all games, so that none is copied, and can't be written by a
 * mistake. `told` makes tables in another language.
 */
export function tablesOf<Source extends object>(
  source: Source,
  told?: <Table>(table: Table) => Table,
): Source {
  const tables = {} as Source;
  const tableOf = (name: keyof Source & string) => {
    if (told) return told(source[name]);
    return areRowsOwn || WRITTEN.includes(name) ? copyOf(source[name]) : { ...freeze(source[name]) };
  };
  for (const name of Object.keys(source) as (keyof Source & string)[])
    whenRead(tables, name, () => tableOf(name));
  return tables;
}

const frozen = new WeakSet<object>();

function freeze<Value>(value: Value): Value {
  if (typeof value !== 'object' || value === null || frozen.has(value)) return value;
  frozen.add(value);
  for (const name in value) freeze(value[name]);
  return Object.freeze(value);
}

/** `structuredClone` for plain data, several times as fast: each game has tens of thousands of rows. */
function copyOf<Value>(value: Value): Value {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map(copyOf) as Value;
  const copy = { ...value };
  for (const name in copy) if (typeof copy[name] === 'object') copy[name] = copyOf(copy[name]);
  return copy;
}
