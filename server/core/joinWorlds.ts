import type { WorldFeature } from '../defineWorld.ts';

/** Several things of one feature, each with a world of its own, as one for `defineWorld`. What both have runs in turn. */
export function joinWorlds(...worlds: readonly WorldFeature[]): WorldFeature {
  return worlds.reduce<WorldFeature>((all, world) => join(all, world) as WorldFeature, {});
}

type Run = (...values: unknown[]) => unknown;

function join(one: unknown, other: unknown): unknown {
  if (one === undefined || other === undefined) return one ?? other;
  if (Array.isArray(one)) return [...one, ...(other as unknown[])];
  if (typeof one === 'function')
    return (...values: unknown[]) => join((one as Run)(...values), (other as Run)(...values));
  if (typeof one !== 'object') return other;
  const joined: Record<string, unknown> = { ...one };
  for (const [name, value] of Object.entries(other as object)) joined[name] = join(joined[name], value);
  return joined;
}
