import { StaticData } from '../tables/StaticData.ts';

/** What divine beasts live on. */
export const ELF_SPIRIT = 104_201_601;

const money = {
  100101401: 'gold',
  100201601: 'point',
  101101401: 'fairyism',
  101201601: 'fjade',
  101301601: 'fcon',
  104001601: 'skill_spirit_stone',
  [ELF_SPIRIT]: 'elf_spirit',
} as const;

export type PurseField = (typeof money)[keyof typeof money] | 'gp';

/**
 * The field of the player's record that holds these goods; nothing for goods that lie in a bag. Client and server
 * keep them alike.
 */
export function purseField(tid: number): PurseField | undefined {
  if (tid === StaticData.TID_EXP_ID) return 'gp';
  if (tid === StaticData.TID_FAIRYISM_ID) return 'fairyism';
  return (money as Record<number, PurseField>)[tid];
}

/** Points of the exchange shop that an activity opens. */
export const SHOP_POINTS = 103_501_601;
/** What the camp of called bosses pays in. */
export const CAMP_MONEY = 103_601_601;

/** What prices are counted in, by the small number they name it with, and the goods that stand for it. */
const kinds: Record<number, number | keyof typeof StaticData | undefined> = {
  1: 100101401,
  2: 100201601,
  3: 101001501,
  4: 301901617,
  5: 340701601,
  6: 101201601,
  7: 340101601,
  8: 340901601,
  9: 341001601,
  10: 101301601,
  11: 301901619,
  12: 101501601,
  13: 302001601,
  14: 301901601,
  15: 301901602,
  16: 301901603,
  17: 101701601,
  19: 302501601,
  20: 103401601,
  21: 'TID_GOODS_22',
  22: 'TID_GOODS_104001601',
  23: 'TIPS_GOODS_302502601',
  24: 'TIPS_GOODS_301901620',
};

/** The goods that stand for a kind of money. */
export function moneyGoods(kind: number): number | null {
  const tid = kinds[kind];
  return typeof tid === 'string' ? Number(StaticData[tid]) : (tid ?? null);
}
