import type { Row } from '#content/define';
import { ShopType } from '#core/shop/rules';
import { StaticData as Known } from '#core/tables/StaticData';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;

/** Pod by pod, from the ground to the clouds. */
export const pods = [
  { goods: `${TID_GOODS_2},20`, weight: 18 },
  { goods: `${Known.GOLD_BEAN},2`, weight: 18 },
  { goods: `${TID_GOLD_ID},20000`, weight: 16 },
  { goods: `${Known.IMM_43},3`, weight: 14 },
  { goods: `${TID_GOODS_1},12`, weight: 14 },
  { goods: `${Known.GOLD_BEAN},4`, weight: 10 },
  { goods: `${Known.TID_MOUNT},6`, weight: 12 },
  { goods: `${ENCHANT_STONE},4`, weight: 8 },
  { goods: `${TID_JADE_ID},100`, weight: 6 },
  { goods: `${EUQIP_EVO},4`, weight: 2, great: true },
  { goods: `${Known.GOLD_BEAN},10`, weight: 3 },
  { goods: `${TID_STAR_1},6`, weight: 1, great: true },
];

/** Currency units that bring a seed each. */
export const seedNeeds = [6, 30, 98, 198];

/** What a bowl of beans brings. */
export const packet = `${TID_JADE_ID},300`;

const FIRST = 152_000;
const SORT = 10;

/** For beans; each so often while the stall stands there. */
export const wares: Row[] = (
  [
    [TID_GOODS_2, 10, 1, 10],
    [Known.IMM_47, 3, 2, 5],
    [TID_GOODS_1, 20, 2, 5],
    [ENCHANT_STONE, 3, 4, 3],
    [EUQIP_EVO, 2, 8, 2],
    [TID_STAR_1, 2, 10, 2],
  ] as const
).map(([itemid, count, price, wmbc], index) => ({
  tid: FIRST + index,
  type: ShopType.GOLD_BEAN,
  moneytype: 20,
  sort: SORT * (index + 1),
  itemid,
  count,
  price,
  wmbc,
}));
