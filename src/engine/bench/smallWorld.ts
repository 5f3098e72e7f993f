/** Milliseconds that a turn took on the machine by which the bounds were chosen. */
export const USUAL_TURN = 10;
const THINGS = 30_000;
const CHANGES = 4000;
const TOLD = 400;

interface Thing {
  id: number;
  name: string;
  count: number;
  marks: number[];
}

const nameOf = (id: number) => `thing/${id}`;

/**
 * The yardstick of all times: a turn in a small world that looks up, copies, sorts and packs records all over the
 * memory, as a game does, and so suffers from the same things on a slow or busy machine. It uses nothing of the game,
 * which may become slower. Runs on Node and in a page.
 */
export function smallWorld(): () => void {
  const things = new Map<string, Thing>();
  for (let id = 0; id < THINGS; id++) things.set(nameOf(id), { id, name: nameOf(id), count: 0, marks: [] });
  let seed = 1;
  return () => {
    const changed: Thing[] = [];
    for (let change = 0; change < CHANGES; change++) {
      seed = (seed * 48_271) % 2_147_483_647;
      const thing = things.get(nameOf(seed % THINGS))!;
      const marks = [...thing.marks.slice(-5), seed];
      changed.push({ ...thing, count: thing.count + 1, marks });
    }
    changed.sort((a, b) => b.count - a.count || a.id - b.id);
    const told: Thing[] = JSON.parse(JSON.stringify(changed.slice(0, TOLD)));
    for (const thing of [...changed, ...told]) things.set(thing.name, thing);
  };
}
