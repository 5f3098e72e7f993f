/*
 * Builds the sample goods of the shops as rows for `shoptemp`, and the gifts for full levels. Two
 * base lists give each ware a worth in gold; `shelf` turns a list of wares into rows, with prices
 * converted by `priceIn` and fields added or replaced by a `row` function. Slices and remainders
 * spread the same wares over many shops, so a change to a base list reaches most of them.
 * `marketPrice` reads the same lists, which lets other goods be compared with the market.
 */
import { type Row, reserveIds } from '#content/define';
import { ShopType } from '#core/shop/rules';
import { StaticData as Known } from '#core/tables/StaticData';
import { DRAGON_KEY } from '../../character/goods/sample/boxes.ts';

/** Goods, how many of them, and what they are worth in gold. */
export type Ware = readonly [tid: number, count: number, worth: number];

const COINS = 1;
const GOLD = 2;
const JADE = 6;

/** Prices in other monies, for one gold. */
const rates: Record<number, number> = { [COINS]: 200, [GOLD]: 1, [JADE]: 0.5 };
/**
 * Monies without a rate cost 0.4 for one gold, and no price falls below 1. A worth of 60 is 12000
 * coins, 30 jade, or 24 in money 4.
 */
const priceIn = (money: number, worth: number) => Math.max(1, Math.round(worth * (rates[money] ?? 0.4)));

/**
 * Worth is that of the whole count: 10 pieces for 50 make 5 each. Levels and VIP grades pick with
 * a remainder of 11, the length of this list and the next, so both must keep at least eleven
 * entries.
 */
const everyday: readonly Ware[] = [
  [Known.TID_GOODS_2, 10, 50],
  [Known.TID_GOODS_1, 5, 60],
  [Known.TID_FASHION_ID, 3, 80],
  [Known.TID_MOUNT, 3, 80],
  [Known.IMM_41, 2, 90],
  [Known.IMM_45, 2, 90],
  [Known.IMM_43, 2, 70],
  [Known.IMM_47, 2, 70],
  [Known.TID_HORN_ID, 1, 30],
  [Known.ZHU_STORE, 5, 40],
  [Known.TID_GOODS_13, 1, 60],
];
const fine: readonly Ware[] = [
  [Known.TID_STAR_1, 1, 260],
  [Known.ENCHANT_STONE, 2, 220],
  [Known.EUQIP_EVO, 1, 300],
  [Known.TID_GOODS_10, 1, 240],
  [Known.TID_GOODS_302801601, 2, 200],
  [Known.TID_KNIGHT_SOUL, 2, 180],
  [Known.HU_HUN, 1, 210],
  [Known.KNIFE_SOUL, 1, 230],
  [Known.TID_TALISMAN_SOUL, 2, 190],
  [Known.JUE_STORE, 2, 160],
  [Known.TID_GOODS_19, 1, 150],
];
/** What the market asks for one, in gold or jade; nothing for what it doesn't have. */
export function marketPrice(goods: number, money: 'gold' | 'jade'): number | undefined {
  const ware = [...everyday, ...fine].find(([tid]) => tid === goods);
  // The price of one piece, not rounded: a ware of 5 for 60 gives 12 in gold and 6 in jade.
  return ware && (ware[2] / ware[1]) * rates[money === 'gold' ? GOLD : JADE]!;
}

/** The monies of the other stalls. */
const purses: readonly Ware[] = [
  [101301601, 60, 90],
  [Known.TID_GOODS_16, 60, 80],
  [Known.TID_GOODS_20, 40, 120],
  [301901619, 50, 110],
  [Known.TIPS_GOODS_301901603, 50, 80],
  [Known.TIPS_GOODS_302501601, 50, 90],
  [Known.TIPS_GOODS_302502601, 40, 120],
];

interface Stall {
  money: number;
  wares: readonly Ware[];
  row?: (place: number, ware: Ware) => Row;
}

/**
 * Ids count up from the first one reserved under the shelf's name, so the place of a ware decides
 * its tid, and moving a ware changes it. What `row` returns is spread last and wins over the
 * defaults.
 */
export const shelf = (type: number, name: string, { money, wares, row }: Stall): Row[] => {
  const first = reserveIds('shoptemp', `shop/${name}`);
  return wares.map((ware, place) => {
    const [itemid, count, worth] = ware;
    const price = priceIn(money, worth);
    return {
      tid: first + place,
      type,
      itemid,
      count,
      price,
      moneytype: money,
      discount: 100,
      sort: place,
      ...row?.(place, ware),
    };
  });
};

/** Of what the black market has, some is cheaper and one thing is a gift. */
const black = shelf(ShopType.BLACK, 'black', {
  money: JADE,
  wares: [
    [Known.TID_GOODS_2, 5, 0],
    ...purses,
    ...everyday.slice(1, 7),
    ...fine.slice(0, 8),
    [Known.TID_GOODS_19, 1, 150],
  ],
  // Replaces the price that `shelf` has worked out, because the money and the discount change with
  // the place.
  row: (place, [, , worth]) => {
    const moneytype = place % 3 ? JADE : GOLD;
    const discount = place % 4 === 1 ? 60 : 100;
    // A worth of 0 skips the lower bound of 1 and stays free. Place 1 with a worth of 90 costs 45
    // jade, and 27 after its discount of 60.
    const price = worth && Math.max(1, Math.round((priceIn(moneytype, worth) * discount) / 100));
    return { moneytype, discount, price, smbc: worth && place % 2 ? 3 : 1 };
  },
});

export const LEVELS = 20;
const LEVEL_WARES = 6;

/** The wares of a shop with levels: a few of each, better from level to level. */
const levels = (type: number, name: string, money: number): Row[] =>
  Array.from({ length: LEVELS }, (_, level) =>
    shelf(type, `${name}/${level + 1}`, {
      money,
      wares: Array.from({ length: LEVEL_WARES }, (_, place): Ware => {
        // The first three places are everyday wares, the others fine ones. `level` counts from 0
        // here: at 5, place 0 gives 15 % 11, the fifth everyday ware, in double size with 4 pieces
        // for a worth of 90.
        const [tid, count, worth] = (place < 3 ? everyday : fine)[(level * 3 + place * 2) % 11];
        const size = 1 + Math.floor(level / 5);
        return [tid, count * size, (worth * size) / 2];
      }),
      // Two wares with 2 and four with 1 make a sum of 8 for the level, the kind of sum that
      // `levelTotal` takes.
      row: (place) => ({ grade: level + 1, smbc: place < 2 ? 2 : 1 }),
    }),
  ).flat();

const daily = () => ({ dmbc: 2 });
const weekly = () => ({ wmbc: 3 });

/** Rebirth grades, each with goods of its own at the market of all servers. */
const realms = [
  [0, 3],
  [4, 9],
  [10, 99],
] as const;

/**
 * Grades 0 to 20, so one more than the highest.
 */
const VIP_GRADES = 21;

export const shopGoods: Row[] = [
  ...black,
  ...shelf(ShopType.PROPS, 'props', { money: GOLD, wares: [...everyday, [DRAGON_KEY, 1, 500]] }),
  ...levels(ShopType.JADE, 'jade', 10),
  ...realms.flatMap(([needminfairy, needmaxfairy], realm) =>
    shelf(ShopType.CROSS, `cross/${realm}`, {
      money: 13,
      wares: [...fine.slice(realm, realm + 5), ...everyday.slice(realm * 2, realm * 2 + 4)],
      row: () => ({ needminfairy, needmaxfairy, wmbc: 3 }),
    }),
  ),
  ...shelf(ShopType.SHARE, 'share', { money: 4, wares: everyday.slice(2, 10), row: daily }),
  ...shelf(ShopType.FAMILY, 'family', {
    money: 12,
    wares: [...fine.slice(2, 5), ...everyday.slice(0, 5)],
    row: daily,
  }),
  ...levels(ShopType.ZHENBAO, 'zhenbao', 11),
  ...shelf(ShopType.VIDEO, 'video', { money: 16, wares: everyday.slice(1, 9), row: daily }),
  ...shelf(ShopType.GOD_SPIRIT, 'spirit', {
    money: 19,
    wares: [...fine.slice(3, 8), ...everyday.slice(4, 7)],
    row: weekly,
  }),
  ...shelf(ShopType.SHADOW, 'shadow', {
    money: 23,
    wares: [...fine.slice(5, 10), ...everyday.slice(6, 9)],
    row: weekly,
  }),
  ...shelf(ShopType.SECT, 'sect', {
    money: 3,
    wares: [...fine.slice(1, 4), ...everyday.slice(0, 5)],
    row: daily,
  }),
  ...shelf(ShopType.COUPLE, 'couple', { money: 21, wares: [...fine.slice(0, 6), ...everyday.slice(2, 5)] }),
  ...Array.from({ length: VIP_GRADES }, (_, grade) =>
    shelf(ShopType.VIP_GRADES, `vip/${grade}`, {
      money: JADE,
      wares: Array.from({ length: 6 }, (_, place): Ware => {
        // Fine and everyday wares take turns by place. Every four grades the count grows by one
        // more base amount: grade 5 has twice the base count, grade 20 six times.
        const [tid, count, worth] = (place % 2 ? everyday : fine)[(grade * 2 + place) % 11];
        return [tid, count * (1 + Math.floor(grade / 4)), worth * (1 + Math.floor(grade / 4)) * 0.5];
      }),
      // Only the last two places carry a condition; for grade 3 it is `13,46`. On the other places
      // the spread of `false` adds nothing.
      row: (place) => ({
        nminvip: grade,
        smbc: 1,
        discount: 50,
        moneytype: place % 3 ? JADE : GOLD,
        ...(place > 3 && { condition: `13,${10 + 12 * grade}` }),
      }),
    }),
  ).flat(),
];

/** What full levels bring, by their keys. */
export const levelGifts: Record<string, string> = Object.fromEntries(
  [119, 121].flatMap((type, shop) =>
    Array.from({ length: LEVELS }, (_, level) => {
      // The second shop starts five wares further on, so that equal levels bring different gifts.
      // Its first level gives key `121_1` and the sixth fine ware, with 2 * 2 = 4 pieces.
      const [tid, count] = fine[(level * 2 + shop * 5) % fine.length];
      return [`${type}_${level + 1}`, `${tid},${count * (2 + Math.floor(level / 4))}`];
    }),
  ),
);
