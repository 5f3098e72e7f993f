type Members = Record<string, unknown>;

/** The constant tables, and the texts: their members stand for the whole game. Templates are set anew by each game. */
const modules = import.meta.glob<Members>(['../src/core/tables/*.ts', '../src/core/text/Language.ts'], {
  eager: true,
});
const holders = Object.values(modules)
  .flatMap((module) => Object.values(module))
  .filter(
    (value): value is object => typeof value === 'function' || (typeof value === 'object' && value !== null),
  )
  .filter((value) => !Object.isFrozen(value));
const fresh = holders.map((holder) => {
  const members = namesOf(holder).map((name) => [name, structuredClone((holder as Members)[name])]);
  return Object.fromEntries(members) as Members;
});

/** Undoes what an earlier game wrote into shared tables, since many tests run in one process. */
export function freshTables(): void {
  holders.forEach((holder, index) => {
    for (const name of namesOf(holder)) if (!(name in fresh[index])) delete (holder as Members)[name];
    Object.assign(holder, structuredClone(fresh[index]));
  });
}

/** Plain values that can be written: neither methods nor what is computed. */
function namesOf(holder: object): string[] {
  return Object.entries(Object.getOwnPropertyDescriptors(holder))
    .filter(([, { value, writable }]) => writable && typeof value !== 'function' && isPlain(value))
    .map(([name]) => name);
}

function isPlain(value: unknown): boolean {
  if (typeof value !== 'object' || value === null) return true;
  const type = Object.getPrototypeOf(value);
  return (
    type === Object.prototype ||
    type === null ||
    Array.isArray(value) ||
    value instanceof Map ||
    value instanceof Set
  );
}
