const owners = new Map<string, string>();

/**
 * One of so many numbers of a kind that nobody else gets. The name decides which, so it stays the same whatever else joins
 * the game.
 */
export function reserve(kind: string, name: string, count: number): number {
  const number = hash(name) % count;
  const key = `${kind}/${number}`;
  const owner = owners.get(key) ?? name;
  if (owner !== name) throw new Error(`"${name}" and "${owner}" reserve the same ids of ${kind}: rename one`);
  owners.set(key, name);
  return number;
}

/** Above all numbers that are written down in the tables. */
const FIRST = { activity: 100_000, message: 100_000, master: 1000, jump: 100_000 } as const;
const COUNT = 800_000;

/**
 * The number of a new kind of activity, message or growth system, or of a way in `jumps`:
 *
 *     export const celebrity: Activity = { type: ownNumber('activity', 'celebrity'), slot: 'celebrityVo' };
 */
export const ownNumber = (kind: keyof typeof FIRST, name: string): number =>
  FIRST[kind] + reserve(kind, name, COUNT);

/** A number from a text, the same on every run. */
export function hash(text: string): number {
  let value = 2166136261;
  for (let i = 0; i < text.length; i++) value = Math.imul(value ^ text.charCodeAt(i), 16777619);
  value ^= value >>> 15;
  value = Math.imul(value, 2246822519);
  return (value ^ (value >>> 13)) >>> 0;
}
