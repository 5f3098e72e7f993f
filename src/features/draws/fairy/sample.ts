import { StaticData as Known } from '#core/tables/StaticData';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID } = Known;

/** What lies behind the mirror. One draw is worth about what it costs. */
export const prizes = [
  { goods: `${TID_STAR_1},5`, weight: 1, great: true },
  { goods: `${EUQIP_EVO},4`, weight: 1, great: true },
  { goods: `${ENCHANT_STONE},3`, weight: 8 },
  { goods: `${Known.TID_FASHION_ID},6`, weight: 14 },
  { goods: `${Known.TID_MOUNT},6`, weight: 14 },
  { goods: `${Known.IMM_43},3`, weight: 12 },
  { goods: `${Known.IMM_47},3`, weight: 12 },
  { goods: `${TID_GOODS_2},20`, weight: 14 },
  { goods: `${TID_GOODS_1},10`, weight: 12 },
  { goods: `${TID_GOLD_ID},20000`, weight: 12 },
];

/** One set: its robe, wings, sword and bird, with the honour that brings each. */
export const set = [
  [10, 397_100_008],
  [30, 397_400_007],
  [60, 397_300_007],
  [100, 385_200_004],
] as const;

/** For the first place, the next two, and so on. */
export const tiers = [
  `${TID_STAR_1},12|${ENCHANT_STONE},30|${EUQIP_EVO},10`,
  `${TID_STAR_1},8|${ENCHANT_STONE},20|${EUQIP_EVO},6`,
  `${TID_STAR_1},4|${ENCHANT_STONE},12`,
  `${TID_STAR_1},2|${ENCHANT_STONE},6`,
];
