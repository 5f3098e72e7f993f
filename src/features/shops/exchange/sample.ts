/*
 * Stocks the shelves of the heavenly shop and of the gods' shop, and names the two kinds of sand.
 * Each ware states its worth in gold, and the weekly row turns that into a price in sand.
 */
import type { Row } from '#content/define';
import { ShopType } from '#core/shop/rules';
import { StaticData as Known } from '#core/tables/StaticData';
import { INCENSE, pieceGoods } from '../../gods/core/sample/gods.ts';
import { shelf, type Ware } from '../frame/goods.ts';

export { GODS_CHAPTER } from '../../gods/core/sample/gods.ts';

export const STAR_SAND = Known.TIDS_GOODS_301901601;
export const MOON_SAND = Known.TIDS_GOODS_301901602;

/** What a grain of sand is worth in gold. */
const GRAIN = 60;

/** A few of each a week, so that no week's sand is lost. */
const weekly = (_place: number, [, , worth]: Ware): Row => ({ price: Math.ceil(worth / GRAIN), wmbc: 3 });

/**
 * The third number of a ware is divided by 60 and rounded up: 300 costs 5 grains, 220 costs 4 and
 * 130 costs 3.
 */
export const exchangeGoods: Row[] = [
  ...shelf(ShopType.SUPREMACY, 'heaven', {
    money: 14,
    wares: [
      [Known.TID_STAR_1, 1, 300],
      [Known.EUQIP_EVO, 1, 300],
      [Known.TID_GOODS_302801602, 1, 360],
      [Known.ENCHANT_STONE, 2, 220],
      [Known.TID_GOODS_302801601, 2, 200],
      [Known.IMM_41, 3, 130],
      [Known.IMM_45, 3, 130],
    ],
    row: weekly,
  }),
  ...shelf(ShopType.GOD, 'gods', {
    money: 15,
    wares: [
      [pieceGoods[5], 1, 480],
      [pieceGoods[0], 1, 300],
      [pieceGoods[1], 1, 300],
      [pieceGoods[2], 1, 300],
      [INCENSE, 10, 120],
      [pieceGoods[3], 1, 240],
      [pieceGoods[4], 1, 240],
      [Known.TID_GOODS_19, 1, 150],
    ],
    row: weekly,
  }),
];
