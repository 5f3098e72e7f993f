import { StaticData as Known } from '#core/tables/StaticData';
import { POOLS, type Pool } from './WealthDishManager.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;

export const LEVELS = 4;

/** The eight prizes of a level. Its two great ones are won once; with the second of them the next level begins. */
export const prizesOfLevel = (pool: Pool, level: number) => {
  const worth = 3 ** (pool - 1);
  const great = [ENCHANT_STONE, EUQIP_EVO, Known.JUE_STORE, TID_STAR_1][level - 1];
  return [
    { goods: `${great},${2 * worth}`, weight: 3, great: true },
    { goods: `${TID_GOODS_2},${(8 + 2 * level) * worth}`, weight: 18 },
    { goods: `${Known.IMM_43},${(1 + level) * worth}`, weight: 12 },
    { goods: `${TID_GOLD_ID},${(6000 + 2000 * level) * worth}`, weight: 16 },
    { goods: `${Known.IMM_45},${(6 + 2 * level) * worth}`, weight: 6, great: true },
    { goods: `${Known.IMM_47},${(1 + level) * worth}`, weight: 12 },
    { goods: `${Known.TID_MOUNT},${(2 + level) * worth}`, weight: 12 },
    { goods: `${Known.TID_FASHION_ID},${(2 + level) * worth}`, weight: 12 },
  ];
};

/** How many of a hundred draws bring the great prizes. */
export function greatRates(): number[] {
  const prizes = prizesOfLevel(1, 1);
  const all = prizes.reduce((sum, { weight }) => sum + weight, 0);
  return prizes.flatMap(({ great, weight }) => (great ? Math.round((1000 * weight) / all) / 10 : []));
}

const levels = Array.from({ length: LEVELS }, (_, index) => index + 1);
const stages = [50, 100, 200, 500, 1000];

/** The strips of what there is to win; they are told by the turns of rebirth. */
const TURNS = 26;
const strips = [
  [TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, Known.IMM_43, TID_GOODS_2].join(),
  [Known.IMM_47, Known.TID_MOUNT, Known.TID_FASHION_ID, TID_GOODS_1, TID_JADE_ID].join(),
].join('|');

export const previews: Record<string, string> = Object.fromEntries([
  ...POOLS.flatMap((pool) => [
    ...levels.map((level) => [
      `99_${pool}_${level}`,
      prizesOfLevel(pool, level)
        .map(({ goods }) => goods)
        .join('|'),
    ]),
    ...stages.map((need, index) => [
      `158_${pool}_${need}`,
      `${TID_JADE_ID},${40 * (index + 1) * pool}|${ENCHANT_STONE},${(index + 1) * pool}`,
    ]),
    ...[1, 2, 3, 4].flatMap((tier) => [
      [`16_${pool}_${tier}`, `${ENCHANT_STONE},${(30 - 6 * tier) * pool}`],
      [`17_${pool}_${tier}`, `${TID_STAR_1},${(5 - tier) * 2 * pool}`],
    ]),
  ]),
  ...Array.from({ length: TURNS }, (_, index) => [`100_${index + 1}`, strips]),
]);
