import type { DamageRule } from './contributions.ts';
import { DamageShares } from './DamageVO.ts';

/** Every blow of the player, with all its shares, counts so many times: for maps with numbers of their own. */
export const magnified = (times: number): DamageRule => ({
  finished: true,
  change: Object.fromEntries(['v', ...Object.keys(new DamageShares())].map((part) => [part, times])),
});
