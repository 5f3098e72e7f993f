/*
 * Plays the server's part for the exchange shops: activity books with their bags, shop hours, a
 * purse of points, and the sand that players are given. Bosses bring star sand while a treasury
 * runs, and boss fights and charges count for the merits. The points live in the merits' record
 * alone, so purse, poster and leftovers all go through leftOf.
 */
import type { ActData } from '#activities/records';
import type { Amount, Cost } from '#core/goods/enough';
import { SHOP_POINTS } from '#core/goods/money';
import { ShopType } from '#core/shop/rules';
import { StaticData as Known } from '#core/tables/StaticData';
import { type ActivityBook, activityBook, type BagOffer } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { Deed, isBossDeed } from '#server/core/deed';
import { journey } from '#server/core/journey';
import { role, turnup } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import { dayTreasury, integralShop, supremacyTreasury } from './activities.ts';
import { GODS_CHAPTER, MOON_SAND, STAR_SAND } from './sample.ts';

const WEEK = 7;

/** Goods that some money buys so many times, from a VIP grade and a realm on. */
function exchange(goods: Cost, { tid, count }: Amount, times: number, vip = 0, realm = 0): BagOffer {
  // The limits stand here twice, as data in conditions and as the check in allowed, and must stay
  // equal. The bag for sand(9), 2, 0, 5 costs 9 grains, can be had twice and needs realm 5 but no
  // VIP grade.
  return {
    goods,
    times,
    cost: { tid, count },
    conditions: [{ value: vip, p2: tid, p5: count, p6: realm }],
    allowed: (player) => role(player).vipGrade >= vip && turnup(player)[1] >= realm,
  };
}

const sand = (count: number): Amount => ({ tid: STAR_SAND, count });
const points = (count: number): Amount => ({ tid: SHOP_POINTS, count });

/** The heavenly shop: some days of each week, of which the first has bargains. */
const treasuries = [
  activityBook(supremacyTreasury, {
    name: 'heaven_shop',
    runs: { days: 4, every: WEEK, first: 2 },
    bags: [
      exchange('500100004,1', sand(4), 3),
      exchange('500100003,1', sand(9), 2, 0, 5),
      exchange('501400001,1', sand(15), 1, 3),
    ],
  }),
  activityBook(dayTreasury, {
    name: 'heaven_day',
    runs: { days: 1, every: WEEK, first: 2 },
    bags: [exchange('500100002,5', sand(1), 2), exchange(`${Known.TID_STAR_1},1`, sand(2), 1)],
  }),
];

/** What the points of a week buy that nobody has spent: as much as at the counter. */
const STONES_A_POINT = 10 / 15;
/**
 * Here p1 is what was earned and p2 what was spent. A missing one counts as 0.
 */
const leftOf = ({ p1 = 0, p2 = 0 }: ActData) => p1 - p2;

/**
 * The type is written out because `owes` refers to merits inside its own initializer, where
 * inference could run in a circle.
 */
const merits: ActivityBook = activityBook(integralShop, {
  name: 'merits',
  runs: { days: WEEK, every: WEEK },
  describe: 'exchange_points_name',
  detail: 'exchange_points_desc',
  // What its poster promises, on the day that there is one.
  p1: 'poster_double_what',
  backbanner: 'abacus',
  counts: [Deed.BOSS, Deed.CHARGE],
  own: (_player, { act }) => ({ p2: leftOf(act) }),
  // Rounds up in the player's favour: 40 points left come to 26.67 and so to 27 stones.
  owes: (player) => ({
    tid: Known.TID_GOODS_2,
    count: Math.ceil(leftOf(merits.state(player).act) * STONES_A_POINT),
  }),
  bags: [
    exchange('500100002,2', points(10), 5),
    exchange(`${Known.TID_GOODS_2},10`, points(15), 5),
    exchange(`${Known.IMM_43},2`, points(30), 5),
    exchange(`${Known.IMM_47},2`, points(30), 5),
    exchange('500100004,1', points(60), 3),
    exchange(`${Known.TID_GOODS_10},1`, points(90), 2),
    exchange('500100003,2', points(150), 2),
    exchange(`${Known.TID_STAR_1},3`, points(240), 1, 2),
  ],
});

export default defineWorld({
  activities: [...treasuries, merits],
  shopHours: {
    [ShopType.SUPREMACY]: (player) => treasuries.some((book) => book.isShown(player)),
    [ShopType.GOD]: (player) => role(player).chapter >= GODS_CHAPTER,
  },
  purses: {
    [SHOP_POINTS]: {
      held: (player) => leftOf(merits.state(player).act),
      // The balance rises by lowering what was spent, so p1 keeps the full earnings. An amount of
      // -60 adds 60 to p2.
      add: (player, amount) => {
        merits.change(player, ({ act }) => {
          act.p2 = (act.p2 ?? 0) - amount;
        });
      },
    },
  },
  drops: [{ goods: [MOON_SAND], from: GODS_CHAPTER, boss: 50 }],
  deeds: (player, kind, count) => {
    if (isBossDeed(kind) && treasuries.some((book) => book.isRunning(player)))
      give(player, { tid: STAR_SAND, count });
  },
  // With a share of 0.5 the player gets 26 star sand, 24 moon sand and a p1 of 240. The sand is
  // given on top, but p1 is overwritten.
  grown: (player) => {
    const share = journey(player);
    give(player, [
      { tid: STAR_SAND, count: 6 + Math.round(40 * share) },
      { tid: MOON_SAND, count: 4 + Math.round(40 * share) },
    ]);
    merits.change(player, ({ act }) => {
      act.p1 = 40 + Math.round(400 * share);
    });
  },
});
