type Members = Record<string, unknown>;

/** The constant tables, and other classes whose members stand for the whole game. */
const modules = import.meta.glob<Members>(
  ['../src/core/tables/*.ts', '../src/core/data/TemplateManager.ts', '../src/core/text/Language.ts'],
  {
    eager: true,
  },
);
const holders = Object.values(modules)
  .flatMap((module) => Object.values(module))
  .filter(
    (value): value is object => typeof value === 'function' || (typeof value === 'object' && value !== null),
  )
  .filter((value) => !Object.isFrozen(value));
const fresh = holders.map((holder) => membersOf(holder));

/** Undoes what an earlier game wrote into shared tables, since many tests run in one process. */
export function freshTables(): void {
  holders.forEach((holder, index) => {
    for (const name of Object.keys(membersOf(holder))) {
      if (!(name in fresh[index])) delete (holder as Members)[name];
    }
    Object.assign(holder, structuredClone(fresh[index]));
  });
}

/** Plain values that can be written: neither methods nor what is computed. */
function membersOf(holder: object): Members {
  const members: Members = {};
  for (const [name, { value, writable }] of Object.entries(Object.getOwnPropertyDescriptors(holder))) {
    if (writable && typeof value !== 'function' && isPlain(value)) members[name] = structuredClone(value);
  }
  return members;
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
