import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { GOODS } from '../../companions/core/sample/companions.ts';
import { SPECIAL } from './orders.ts';

const {
  ENCHANT_STONE: STONE,
  EUQIP_EVO,
  FENG_HUANG_HUO,
  TID_GOLD_ID: COINS,
  TID_JADE_ID: JADE,
  TID_STAR_1: STAR,
} = StaticData;

interface Run {
  order: number;
  /** What the growth system eats. */
  food: number;
  /** So much of it is worth one of what the others eat. */
  lot?: number;
  /** Experience for each raise, where they are rare: a week of play shall lead far. */
  raise?: number;
}

/** Experience for each raise, and from one level to the next. */
export const RAISE = 10;
const STEP = 30;

/** Each of six weeks has other orders: something of the companions, of the looks, and of the greater powers. */
const weeks: readonly (readonly Run[])[] = [
  [
    { order: 1, food: StaticData.IMM_47 },
    { order: 7, food: StaticData.TID_FASHION_ID },
    { order: 15, food: StaticData.TID_MOUNT },
  ],
  [
    { order: 2, food: StaticData.IMM_43 },
    { order: 5, food: StaticData.IMM_41 },
    { order: 16, food: STONE },
  ],
  [
    { order: 3, food: STONE },
    { order: 6, food: StaticData.IMM_45 },
    { order: 13, food: StaticData.TID_FASHION_ID, raise: 40 },
  ],
  [
    { order: 4, food: StaticData.IMM_124 },
    { order: 18, food: STONE, raise: 150 },
    { order: 19, food: STONE, raise: 80 },
  ],
  [
    { order: 8, food: GOODS[MasterType.SPIRIT].food },
    { order: 9, food: StaticData.IMM_41, raise: 40 },
    { order: 14, food: StaticData.TID_GOODS_101901601, lot: 30 },
  ],
  [
    { order: 10, food: StaticData.TID_MOUNT },
    { order: 11, food: StaticData.IMM_41, raise: 40 },
    { order: 12, food: StaticData.IMM_45, raise: 60 },
    { order: 17, food: STONE },
  ],
];

export const runs = weeks.flatMap((week, index) => week.map((run) => ({ ...run, week: index })));
export const WEEKS = weeks.length;

export const LEVELS = 20;
const GREAT = 5;
/** In currency units. */
export const PRICE = 30;

/** The previews of an order's levels begin with it. */
export const systemOf = (order: number): number => 30_540_000 + order;

const greatFree = [`${STAR},1`, `${EUQIP_EVO},2`, `${JADE},150`, `${STAR},3`];
const greatPaid = [`${STAR},2`, `${FENG_HUANG_HUO},3`, `${EUQIP_EVO},5`, `${STAR},6`];

function levelsOf({ order, food, lot = 1 }: Run): [key: string, text: string][] {
  const free = [`${food},${5 * lot}`, `${COINS},5000`, `${STONE},2`, `${food},${8 * lot}`];
  const paid = [`${food},${15 * lot}`, `${JADE},40`, `${food},${15 * lot}`, `${STONE},5`];
  return Array.from({ length: LEVELS }, (_, index) => index + 1).flatMap((level) => {
    const great = level % GREAT ? undefined : level / GREAT - 1;
    const goods =
      great === undefined ? [free[level % 4], paid[level % 4]] : [greatFree[great], greatPaid[great]];
    const terms = `${level * STEP},${great === undefined ? 0 : SPECIAL}`;
    return goods.map((text, row): [string, string] => [
      `${systemOf(order)}_${row + 1}_${level}`,
      `${terms}|${text}`,
    ]);
  });
}

/** By the keys of their previews: what a level takes, whether it is worth a look ahead, and its goods. */
export const levelPreviews: Record<string, string> = Object.fromEntries(runs.flatMap(levelsOf));

/** What the packs hold, by their prices. */
export const packs = [
  {
    title: 'war_pack_taste' as const,
    price: 0,
    worth: 0,
    goods: (food: number, lot = 1) => `${food},${5 * lot}|${COINS},3000`,
    times: 1,
  },
  {
    title: 'war_pack_handful' as const,
    price: 6,
    worth: 3,
    goods: (food: number, lot = 1) => `${food},${30 * lot}|${STONE},5`,
    times: 3,
  },
  {
    title: 'war_pack_basket' as const,
    price: 30,
    worth: 4,
    goods: (food: number, lot = 1) => `${food},${120 * lot}|${STAR},2`,
    times: 3,
  },
  {
    title: 'war_pack_cart' as const,
    price: 68,
    worth: 5,
    goods: (food: number, lot = 1) => `${food},${250 * lot}|${EUQIP_EVO},5|${STAR},3`,
    times: 2,
  },
];

/** Points and what they bring: each raise is one, and a rare one more. */
export const scores = [
  { need: 5, goods: `${COINS},5000` },
  { need: 20, goods: `${STONE},4` },
  { need: 50, goods: `${JADE},60` },
  { need: 100, goods: `${EUQIP_EVO},2` },
  { need: 200, goods: `${STAR},3` },
];
