import { Patience } from './Patience.ts';

/** What is on its way to the present game: answers of its server, and the code of its screens. */
const underWay = new Set<Promise<unknown>>();

/** Has the game's time wait for this. */
export function waitFor<Load extends Promise<unknown>>(load: Load): Load {
  const arrived = () => underWay.delete(load);
  underWay.add(load);
  load.then(arrived, arrived);
  return load;
}

/** Waits for all that is on its way. Answers whether there was anything. */
export async function arrivals(): Promise<boolean> {
  const loads = [...underWay];
  if (!loads.length) return false;
  await Patience.for(Promise.allSettled(loads));
  for (const load of loads) underWay.delete(load);
  // Whoever asked for it takes it now.
  await new Promise((next) => setImmediate(next));
  return true;
}

const seen = new WeakSet<object>();

/**
 * Screens and maps load their code by functions in the rows of their features. Has the game's time wait for these, too:
 * otherwise a busy machine would play another game than an idle one.
 */
export function waitForCode(rows: object): void {
  if (seen.has(rows)) return;
  seen.add(rows);
  for (const [name, value] of Object.entries(rows)) {
    if (typeof value === 'object' && value) waitForCode(value);
    else if (typeof value === 'function' && /^(async )?\(\) =>.*dynamic_import/s.test(String(value)))
      Object.assign(rows, { [name]: (...values: unknown[]) => waitFor(value(...values)) });
  }
}
