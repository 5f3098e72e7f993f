/*
 * Puts together the goods that sample players own, as amounts of template ids: a fixed set for a
 * new player, sums that grow with the chapter, and a wide mix for looking at the bag. Gear is
 * named through gearFor, so it follows the level asked for and the tiers in gear.ts. Savings count
 * the chapters already behind the player, so at chapter 1 all three amounts are 0.
 */
import type { Amount } from '#core/goods/enough';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { StaticData as Known } from '#core/tables/StaticData';
import { DRAGON_KEY } from './boxes.ts';
import { gearFor } from './gear.ts';

const one = (tid: number, count = 1): Amount => ({ tid, count });

/** What a new player brings from home. */
export const welcomeGoods: Amount[] = [
  one(Known.TID_GOLD_ID, 50_000),
  one(Known.TID_POINT_ID, 2000),
  one(Known.TID_JADE_ID, 500),
  one(gearFor(2001, 1, 1)),
  one(gearFor(2001, 1, 2)),
  one(gearFor(2003, 1, 1)),
  one(gearFor(2005, 1, 1)),
  one(500100001, 2),
  one(500100002, 3),
  one(500100003, 2),
  one(DRAGON_KEY),
  one(500100004),
  one(501400001),
  one(300200001),
  one(300100001, 5),
  one(300100003, 2),
  one(Known.TID_RENAME_CARD),
  one(Known.TID_HORN_ID, 3),
];

/** What a player has put by at a chapter. */
export const savings = (chapter: number): Amount[] => [
  one(Known.TID_GOLD_ID, 5000 * (chapter - 1)),
  one(Known.TID_POINT_ID, 100 * (chapter - 1)),
  one(Known.TID_JADE_ID, 20 * (chapter - 1)),
];

/**
 * The showcase uses this twice: the slots walk through it in turn, the ninth starting again at
 * quality 1, and the kind 2001 is shown in each quality. These must be qualities that gear.ts
 * makes, as gearFor doesn't check them.
 */
const QUALITIES = [1, 2, 3, 4, 5, 6, 7, 8];

/** Something of everything, to see what the bag can show. */
export const showcase = (level: number): Amount[] => [
  ...Array.from({ length: 14 }, (_, index) => one(300100001 + index, 3 ** (index % 5))),
  ...GoodsSonList.EQUIP_TYPE_ARRAY.map((kind, slot) =>
    one(gearFor(kind, level, QUALITIES[slot % QUALITIES.length])),
  ),
  ...QUALITIES.map((quality) => one(gearFor(2001, level, quality))),
  ...[500100001, 500100002, 500100003, 500100004].map((tid) => one(tid, 10)),
  ...[DRAGON_KEY, 501400001, 501400002, 300200001, 300200002, 300200003].map((tid) => one(tid, 5)),
  ...[Known.TID_GOODS_2, Known.EUQIP_EVO, Known.IMM_41, Known.TID_RENAME_CARD].map((tid) => one(tid, 99)),
  ...[Known.TID_GOLD_ID, Known.TID_POINT_ID, Known.TID_JADE_ID].map((tid) => one(tid, 1_000_000)),
];
