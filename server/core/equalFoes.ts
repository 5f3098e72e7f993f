import { onceFor } from '#core/onceFor';
import type { Attributes, Fighter } from './mapFighters.ts';

interface Foe {
  model: string;
  attr: Attributes;
}

/** What a foe is to somebody, with its full life. */
export type Met = Attributes & { maxhp: number };

interface LivingFoe extends Foe {
  attr: Met & { lefthp: number };
}

/** What foes are to each fighter. Whoever leaves and comes again meets them anew. */
const met = onceFor((_fighter: Fighter) => new WeakMap<LivingFoe, Met>());

/**
 * What a foe that is as hard for each is to somebody: the same one of those that are made for him. It stays so while he is
 * there, since his client reckons with what it was told.
 */
export function foeFor(fighter: Fighter, foe: LivingFoe, made: () => readonly Foe[]): Met {
  const foes = met(fighter);
  const known = foes.get(foe);
  if (known) return known;
  const own = made().find(({ model }) => model === foe.model)?.attr;
  const attr = own ? { ...own, maxhp: own.hp } : foe.attr;
  foes.set(foe, attr);
  return attr;
}

/** As much of that life as is left of the foe. */
export function leftOf(attr: Met, { attr: { lefthp, maxhp } }: LivingFoe): number {
  return lefthp && Math.max(1, Math.round((lefthp * attr.maxhp) / maxhp));
}

/** The foe as a client hears of it. */
export const toldOf = (attr: Met, foe: LivingFoe): LivingFoe['attr'] => ({
  ...attr,
  lefthp: leftOf(attr, foe),
});
