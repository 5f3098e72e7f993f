import { StaticData as Known } from '#core/tables/StaticData';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;

/** Played on a flute, it makes eggs rock. */
export const SONG = 319_501_601;

/** What falls out of an egg of a grade. */
export const fallsOut = (grade: number) => [
  { goods: `${TID_STAR_1},${2 + grade}`, weight: 1, great: true },
  { goods: `${EUQIP_EVO},${1 + grade}`, weight: 2, great: true },
  { goods: `${ENCHANT_STONE},${grade}`, weight: 10 },
  { goods: `${TID_JADE_ID},${20 * grade}`, weight: 5 },
  { goods: `${TID_GOODS_2},${10 + 3 * grade}`, weight: 16 },
  { goods: `${TID_GOODS_1},${6 + 2 * grade}`, weight: 14 },
  { goods: `${Known.IMM_43},${1 + grade}`, weight: 12 },
  { goods: `${Known.IMM_47},${1 + grade}`, weight: 12 },
  { goods: `${Known.TID_MOUNT},${2 + grade}`, weight: 12 },
  { goods: `${Known.TID_FASHION_ID},${2 + grade}`, weight: 12 },
  { goods: `${TID_GOLD_ID},${8000 * grade}`, weight: 14 },
  { goods: `${Known.IMM_41},${1 + grade}`, weight: 10 },
];

/** By quality, the best first. How much it is depends on how far the egg has grown, so no count is named. */
const all = fallsOut(1).map(({ goods }) => `${goods.split(',')[0]},0`);
export const byQuality = [all.slice(0, 1), all.slice(1, 3), all.slice(3, 5), all.slice(5, 9), all.slice(9)];
/** Two strips, of which the second begins with the eleventh. */
export const preview = [...all, ...all.slice(0, 7)];

export const SCORE = 10;
export const rewards = [
  { need: 20, goods: `${TID_GOLD_ID},20000` },
  { need: 100, goods: `${ENCHANT_STONE},3` },
  { need: 300, goods: `${TID_JADE_ID},150` },
  { need: 500, goods: `${EUQIP_EVO},5` },
  { need: 800, goods: `${TID_STAR_1},6` },
];
