import type { Row } from '#content/define';
import { powerAt } from '#content/powers';
import { amountsOf } from '#core/goods/enough';
import { InsideChargeType } from '#core/tables/InsideChargeType';
import { StaticData as Known } from '#core/tables/StaticData';
import { boltOf } from '../../character/fashion/sample/fashions.ts';
import { marketPrice } from '../../shops/frame/goods.ts';

const { FIGHT_DRAW, LEI_CHONG_TYPE, LIAN_CHONG_TPYE } = InsideChargeType;
const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, TID_JADE_ID, ENCHANT_STONE, EUQIP_EVO } = Known;
const { IMM_41, IMM_43, IMM_45, IMM_47 } = Known;
const THOUSAND = 1000;

/** There are so many different ones. */
export const SEASONS = 2;

/** What the market asks for the goods in jade; 0 where it doesn't have all of them. */
export function worthOf(goods: string): number {
  const prices = amountsOf(goods).map(({ tid, count }) => count * (marketPrice(tid, 'jade') ?? Number.NaN));
  return Math.round(prices.reduce((sum, price) => sum + price, 0)) || 0;
}

/** What has to be recharged, and its goods, for each season. */
const seasons: readonly (readonly (readonly [value: number, goods: string])[])[] = [
  [
    [30, `${boltOf(4)}|${TID_GOODS_2},15`],
    [98, `500100003,4|${IMM_43},10`],
    [198, `${TID_STAR_1},5|${ENCHANT_STONE},5`],
    [648, `${boltOf(10)}|${EUQIP_EVO},8`],
  ],
  [
    [30, `500100003,2|${TID_GOODS_1},12`],
    [98, `${boltOf(5)}|${IMM_47},10`],
    [198, `${ENCHANT_STONE},8|${IMM_45},12`],
    [648, `${boltOf(6)}|${TID_STAR_1},12`],
  ],
];

/** Days with a recharge of `DAILY`, and what they bring. */
const DAILY = 6;
const days: readonly (readonly [days: number, goods: string])[] = [
  [1, `${TID_JADE_ID},30|${TID_GOODS_2},5`],
  [3, `${TID_JADE_ID},90|${IMM_41},4`],
  [5, `${TID_JADE_ID},150|500100003,1`],
  [7, `${TID_JADE_ID},280|${TID_STAR_1},3`],
];
const DAYS_JADE = 550;

/** The prizes of a turn, the great one first, and how many turns there are. */
const prizes = [
  [EUQIP_EVO, 3],
  [TID_GOODS_2, 5],
  [IMM_43, 2],
  [TID_JADE_ID, 30],
  [IMM_47, 2],
  [TID_GOODS_1, 4],
  [ENCHANT_STONE, 1],
  [IMM_45, 2],
] as const;
const TURNS = 4;
/** Each draw takes the power of players so many chapters further on. */
const CHAPTERS = 5;
const FIRST_CHAPTER = 10;

const row = (insid: number, number: number, fields: Row): Row => ({
  tid: insid * THOUSAND + number,
  insid,
  ...fields,
});

export const chargeTemplates: Row[] = [
  ...seasons.flatMap((tiers, season) =>
    tiers.map(([p2, goods], place) =>
      row(LEI_CHONG_TYPE, 10 * (season + 1) + place, {
        p1: season + 1,
        level: place + 1,
        p2,
        p3: worthOf(goods),
        p4: 0,
        p5: '',
      }),
    ),
  ),
  ...days.map(([p4, p5], place) =>
    row(LIAN_CHONG_TPYE, place + 1, { p1: 1, level: place + 1, p2: DAILY, p3: DAYS_JADE, p4, p5 }),
  ),
  ...Array.from({ length: TURNS }, (_, turn) =>
    prizes.map(([tid, count], place) => {
      const step = turn * prizes.length + place;
      return row(FIGHT_DRAW, step + 1, {
        p1: turn + 1,
        level: place + 1,
        p4: powerAt(FIRST_CHAPTER + CHAPTERS * step),
        p5: `${tid},${count * (turn + 1)}`,
      });
    }),
  ).flat(),
];

export const seasonGoods: Record<string, string> = Object.fromEntries(
  seasons.flatMap((tiers, season) => tiers.map(([value, goods]) => [`627_${season + 1}_${value}`, goods])),
);
