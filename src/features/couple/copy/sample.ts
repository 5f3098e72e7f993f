import { StaticData } from '#core/tables/StaticData';
import { LOTUS, THREAD } from '../ring/sample.ts';

/** Who comes over the bridge, wave by wave in turn. */
export const waves: readonly (readonly [name: string, model: string])[] = [
  ['Lonely Heron', 'crane_3'],
  ['Jealous Fox', 'fox_4'],
  ['Gossip of the Reeds', 'monkey_3'],
  ['Grudge', 'boar_5'],
  ['Cold Shoulder', 'turtle_5'],
  ['The Jade Mother-in-Law', 'boss_phoenix_6'],
];

/** How many of each a run brings depends on its length. */
export const copyPrizes = [StaticData.TID_GOLD_ID, LOTUS, THREAD].map((tid) => `${tid},1`).join('|');
