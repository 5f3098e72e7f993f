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
