import { whenRead } from '#core/whenRead';

/** A copy of a record whose members are copied when they are first read: most tests never look at most tables. */
export function copyWhenRead<Source extends object>(source: Source): Source {
  const copy = {} as Source;
  for (const name of Object.keys(source) as (keyof Source)[])
    whenRead(copy, name, () => structuredClone(source[name]));
  return copy;
}
