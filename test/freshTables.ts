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
    const members = holder as Members;
    const known = fresh[index];
    for (const name of Object.keys(holder))
      if (!(name in known) && namesOf(holder).includes(name)) delete members[name];
    // Copies of all tables would be a third of what the start of a game needs.
    for (const name in known)
      if (!isSame(members[name], known[name])) members[name] = structuredClone(known[name]);
  });
}

/** Whether two plain values say the same. Maps and sets are copied rather than compared. */
function isSame(one: unknown, other: unknown): boolean {
  if (one === other || typeof one !== 'object' || typeof other !== 'object' || !one || !other)
    return Object.is(one, other);
  if (Array.isArray(one) !== Array.isArray(other) || one instanceof Map || one instanceof Set) return false;
  const [mine, its] = [one as Members, other as Members];
  let count = 0;
  for (const name in mine) {
    if (!isSame(mine[name], its[name])) return false;
    count++;
  }
  for (const _ in its) count--;
  return count === 0;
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
