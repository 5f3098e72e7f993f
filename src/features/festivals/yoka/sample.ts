import type { Row } from '#content/define';
import { ANY_BOSS } from '#content/outputs';
import { StaticData as Known } from '#core/tables/StaticData';

/** What the willow takes. */
export const RIBBON = {
  tid: 318_601_701,
  name: 'Wish Ribbon',
  icon: 'ribbon',
  qua: 5,
  desc: 'The willow keeps it, and gives something back.',
  outsrc: ANY_BOSS,
} satisfies Row;

/** What can be wished for, and how much of it comes. */
export const wishes: readonly { tid: number; count: number }[] = [
  { tid: Known.TID_STAR_1, count: 12 },
  { tid: Known.EUQIP_EVO, count: 15 },
  { tid: Known.TID_GOODS_10, count: 12 },
  { tid: Known.IMM_41, count: 30 },
  { tid: Known.IMM_45, count: 30 },
  { tid: Known.TID_MOUNT, count: 80 },
];

/** What hangs there besides, with its share. */
export const others: readonly (readonly [goods: string, weight: number])[] = [
  [`${Known.ENCHANT_STONE},3`, 10],
  [`${Known.TID_GOODS_2},20`, 18],
  [`${Known.TID_JADE_ID},40`, 6],
  [`${Known.TID_GOLD_ID},12000`, 16],
  [`${Known.IMM_43},3`, 12],
  [`${Known.TID_GOODS_1},10`, 16],
  [`${Known.IMM_47},3`, 12],
  [`${Known.TID_FASHION_ID},5`, 12],
];

export const ribbons = others.map(([goods]) => goods).join('|');
