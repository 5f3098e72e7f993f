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
