/*
 * Defines the server side of the pack and coupon activities: when each runs, what its bags hold
 * and what they cost. Two of them, the falling price and the hundred boxes, count all purchases on
 * their first bag and send claims through `sell`, which prices, checks, charges and then books
 * them. Their `taken` hooks afterwards read the count with the new purchase already in it and hand
 * out the extra gifts. The other books are plain data, and the default export passes all of them
 * to `defineWorld`.
 */
import { StaticData as Known } from '#core/tables/StaticData';
import { type ActivityBook, activityBook, type BagOffer, type Claim } from '#server/core/activityBook';
import { give, pay } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { journey } from '#server/core/journey';
import { role } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import * as rows from './activities.ts';
import { COUPON } from './sample.ts';
import { priceAt } from './tiers.ts';

const WEEK = 7;
const GOLD = 2;
const JADE = 6;
/**
 * From the number that conditions carry in `p5` to the item that is really paid with.
 */
const MONEY = { [GOLD]: Known.TID_POINT_ID, [JADE]: Known.TID_JADE_ID };

/** A pack for money of the game: its price, how often, and from which VIP grade on. */
const pack = (
  goods: string,
  [money, price]: readonly [typeof GOLD | typeof JADE, number],
  times = 1,
  vip = 0,
): BagOffer => ({
  goods,
  times,
  cost: { tid: MONEY[money], count: price },
  conditions: [{ value: 0, p1: vip, p2: price, p5: money }],
  // The grade stands in the conditions as `p1` too; both come from the same argument, so what is
  // stated and what is enforced agree. The default of 0 lets players without a grade buy.
  allowed: (player) => role(player).vipGrade >= vip,
});

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, IMM_41, IMM_43, IMM_45, IMM_47 } =
  Known;

/**
 * What follows the price in `pack` is how often and from which grade on: `1, 2` sells a bag once,
 * from grade 2.
 */
const sales = [
  activityBook(rows.timeGift, {
    name: 'time_gift',
    runs: { days: 2, every: WEEK, first: 2 },
    describe: 'packs_time',
    detail: 'packs_time_desc',
    backbanner: 'hourglass',
    counts: [Deed.BOSS],
    bags: [
      pack(`${TID_GOODS_2},10|500100002,1`, [GOLD, 60], 2),
      pack(`${IMM_43},5|${IMM_47},5`, [GOLD, 240], 2),
      pack(`${TID_STAR_1},2|${ENCHANT_STONE},3`, [JADE, 280], 1, 2),
    ],
  }),
  activityBook(rows.limitGift, {
    name: 'rare_finds',
    runs: { days: 3, every: WEEK, first: 4 },
    describe: 'packs_rare',
    detail: 'packs_rare_desc',
    backbanner: 'crown',
    bags: [
      pack('500100003,1', [GOLD, 200]),
      pack('500100004,2', [JADE, 360]),
      pack(`${EUQIP_EVO},2|${TID_GOODS_1},10`, [JADE, 330], 1, 3),
    ],
  }),
  activityBook(rows.limitGift2, {
    name: 'dawn_market',
    runs: { days: 1, every: WEEK, first: 7 },
    describe: 'packs_dawn',
    detail: 'packs_dawn_desc',
    backbanner: 'lantern',
    counts: [Deed.BOSS],
    bags: [pack(`${IMM_41},4`, [GOLD, 180], 3), pack(`${IMM_45},4`, [GOLD, 180], 3)],
  }),
  activityBook(rows.limitShop, {
    name: 'counter',
    runs: { days: WEEK, every: WEEK, first: WEEK + 1 },
    describe: 'packs_counter',
    detail: 'packs_counter_desc',
    backbanner: 'abacus',
    bags: [
      pack('500100002,1', [GOLD, 80], 5),
      pack(`${TID_GOODS_2},10`, [GOLD, 40], 5),
      pack(`${IMM_43},2`, [GOLD, 55], 3),
      pack(`${IMM_47},2`, [GOLD, 55], 3),
      pack(`${TID_GOODS_1},5`, [GOLD, 50], 3),
      pack('500100003,1', [JADE, 220], 2, 1),
    ],
  }),
];

// A price that falls

const STEPS = [
  [5, 0],
  [10, 2],
  [25, 5],
  [40, 9],
] as const;
/**
 * The base of the discounts. It isn't charged itself, since the first step already takes 5 percent
 * off.
 */
const FULL_PRICE = 120;
/**
 * Both the limit of the first bag and the count that brings the great gift. It lies above the last
 * threshold of 9, so three packs are sold at the lowest price.
 */
const MOST = 12;
const GREAT = '500100004,3|501400001,2';

/**
 * The four prices come to 114, 108, 90 and 72; rounding keeps them whole if a discount doesn't
 * divide evenly.
 */
const steps = STEPS.map(([discount, bought]) => ({
  value: discount,
  p1: bought,
  p2: FULL_PRICE,
  p5: JADE,
  p3: Math.round((FULL_PRICE * (100 - discount)) / 100),
}));
/**
 * `priceAt` reads the first condition of each bag, so every step is wrapped as a bag of its own.
 */
const asBags = steps.map((step) => ({ conditionList: [step] }));

/** Sells the first bag alone; the others are its steps. */
function sell({ player, bag, place, count }: Claim, book: ActivityBook, price: (bought: number) => number) {
  // Before the first purchase there is no entry, which counts as 0.
  const bought = book.state(player).taken[0] ?? 0;
  // Each pack of a batch is priced at its own position. With one bought, three more cost 114 + 108
  // + 108 = 330, as the third one bought already reaches the next step.
  const prices = Array.from({ length: count }, (_, more) => price(bought + more));
  const cost = { tid: MONEY[JADE], count: prices.reduce((sum, one) => sum + one, 0) };
  // The order matters: `pay` comes after the other checks because it takes the money, so a claim
  // refused for time, place or limit costs nothing. Only a paid claim is booked.
  if (!book.isRunning(player)) player.notice('s4');
  else if (place || bought + count > (bag.times ?? 1)) player.notice('34');
  else if (!pay(player, cost)) player.notice('moneyType6');
  else book.take({ player, bag, place, count });
}

const falling = activityBook(rows.fallingPrice, {
  name: 'falling_price',
  runs: { days: 3, every: WEEK, first: 3 },
  describe: 'packs_falling',
  backbanner: 'tag',
  bags: steps.map((step, place) => ({
    goods: place === steps.length - 1 ? GREAT : `${TID_GOODS_2},8|${IMM_43},1`,
    cost: { tid: MONEY[JADE], count: step.p3 },
    conditions: [step],
    ...(place === 0 && { times: MOST, need: MOST }),
  })),
  // The price is worked out from the steps for every pack, not from the `cost` of the bag, which
  // for the first bag stays at 114.
  claim: (claim, book) => sell(claim, book, (bought) => priceAt(asBags, bought).goods.count),
  taken: ({ player }) => {
    // `sell` refuses whatever would go past the limit, so comparing for equality catches the
    // purchase that completes the twelve, also as a batch of 11 after the first.
    if (falling.state(player).taken[0] === MOST) give(player, GREAT, { show: true });
  },
});

// A hundred boxes

const BOX_PRICE = 30;
const BOXES = 100;
const PER_BOX = 3;
/**
 * The first entry is the box that is sold, with what a single one brings; the others are gifts for
 * reaching that many boxes.
 */
const BOX_STOPS: readonly (readonly [need: number, goods: string])[] = [
  [1, `${TID_GOODS_2},${PER_BOX}`],
  [10, '500100002,3'],
  [30, `${ENCHANT_STONE},4`],
  [60, `${TID_STAR_1},4`],
  [BOXES, '390304601,1|500100004,3'],
];

const boxes = activityBook(rows.stageBoxes, {
  name: 'hundred_boxes',
  runs: { days: 2, every: WEEK, first: 6 },
  describe: 'packs_boxes',
  detail: 'packs_boxes_desc',
  backbanner: 'strongbox',
  bags: BOX_STOPS.map(([need, goods], place) => ({
    goods,
    cost: { tid: MONEY[JADE], count: BOX_PRICE },
    conditions: [{ value: need, p1: BOX_PRICE, p2: PER_BOX, p3: TID_GOODS_2 }],
    ...(place === 0 && { times: BOXES }),
  })),
  // The price doesn't depend on what was bought before: ten boxes cost 300.
  claim: (claim, book) => sell(claim, book, () => BOX_PRICE),
  taken: ({ player, count }) => {
    // Finds the stops that this purchase has passed, those above the old count and up to the new
    // one. Going from 25 to 65 gives the gifts of 30 and 60 together, but not that of 10 again.
    // The first stop is left out, being the content of the box itself.
    const bought = boxes.state(player).taken[0] ?? 0;
    for (const [need, goods] of BOX_STOPS.slice(1))
      if (need <= bought && need > bought - count) give(player, goods, { show: true });
  },
});

// For real money

const charged = activityBook(rows.rechargePacks, {
  name: 'thanks',
  // The last day of the week is for those who haven't fetched all of it.
  runs: { days: WEEK - 1, every: WEEK, first: 2, shown: 1 },
  describe: 'packs_charge',
  detail: 'packs_charge_desc',
  backbanner: 'present',
  counts: [Deed.CHARGE],
  bags: [
    ...(
      [
        [6, '500100003,1'],
        [68, `${IMM_43},8|${IMM_47},8`],
        [328, `${TID_STAR_1},8|500100004,2`],
        [648, `${TID_STAR_1},15|501400001,5`, 68],
        [1280, `${EUQIP_EVO},12|500100004,10`, 328],
      ] as const
    ).map(([need, goods, shownFrom = 0]) => ({
      need,
      goods,
      conditions: [{ value: need, p2: shownFrom }],
    })),
  ],
});

/**
 * Mixes two kinds of bag, one reached by a `need` of 5 and one sold for a `price`. It gives no
 * `every`, unlike all the other books here.
 */
const first = activityBook(rows.firstGifts, {
  name: 'first_gifts',
  runs: { days: WEEK },
  describe: 'packs_first',
  detail: 'packs_first_desc',
  backbanner: 'gift',
  counts: [Deed.BOSS],
  bags: [
    { need: 5, goods: `${TID_GOODS_2},10|500100001,1`, p4: 'festival_bosses' },
    { price: 10, goods: `${Known.TID_JADE_ID},300|500100003,2|${IMM_43},5` },
  ],
});

const exclusive = activityBook(rows.exclusiveBuy, {
  name: 'only_for_you',
  runs: { days: 3, every: 2 * WEEK, first: 9 },
  describe: 'packs_only',
  detail: 'packs_only_desc',
  backbanner: 'crown',
  bags: [
    { price: 6, goods: `${Known.TID_JADE_ID},120|500100003,1` },
    { price: 30, goods: `${Known.TID_JADE_ID},600|500100004,2` },
    { price: 98, goods: `${Known.TID_JADE_ID},2000|501400001,3|${TID_STAR_1},8` },
  ],
});

// Coupons

const FORTNIGHT = 2 * WEEK;
/**
 * One amount of coupons, used as a cost, as goods and as a gift alike.
 */
const coupons = (count: number) => ({ tid: COUPON, count });

/**
 * The three start together, but the goals run four days and the two shops five, which leaves a day
 * to spend what was fetched last. All four goals bring 5 + 10 + 15 + 20 = 50 coupons.
 */
const couponBooks = [
  activityBook(rows.couponGoals, {
    name: 'coupon_goals',
    // What nobody has fetched comes by mail on the last day on which it buys something.
    runs: { days: 4, every: FORTNIGHT, first: 2 },
    describe: 'coupons_get',
    backbanner: 'ticket',
    sort: 1,
    counts: [Deed.BOSS],
    bags: [3, 10, 25, 50].map((need, index) => ({
      need,
      goods: [coupons(5 * (index + 1))],
      p4: 'festival_bosses',
    })),
  }),
  activityBook(rows.couponPacks, {
    name: 'coupon_packs',
    runs: { days: 5, every: FORTNIGHT, first: 2 },
    describe: 'coupons_packs',
    backbanner: 'present',
    sort: 2,
    bags: [
      { goods: `${TID_GOODS_2},10|500100002,2`, cost: coupons(5), times: 3 },
      { goods: `${IMM_43},5|${IMM_47},5`, cost: coupons(12), times: 2 },
      { goods: `500100004,2|${ENCHANT_STONE},3`, cost: coupons(20) },
    ],
  }),
  activityBook(rows.couponExchange, {
    name: 'coupon_exchange',
    runs: { days: 5, every: FORTNIGHT, first: 2 },
    describe: 'coupons_exchange',
    backbanner: 'abacus',
    sort: 3,
    bags: [
      { goods: `${IMM_41},2`, cost: coupons(4), times: 5 },
      { goods: `${TID_STAR_1},1`, cost: coupons(8), times: 2 },
    ],
  }),
];

export default defineWorld({
  activities: [...sales, falling, boxes, charged, first, exclusive, ...couponBooks],
  // A `journey` of 0 gives 5 coupons, 0.5 gives 13 since 7.5 is rounded up, and 1 gives 20.
  grown: (player) => give(player, coupons(5 + Math.round(15 * journey(player)))),
});
