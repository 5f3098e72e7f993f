/*
 * Plays the server's part in the soaring races: which activities run on which days, what their
 * bags ask and bring, and how spending moves a player up. Each race pairs a contest among players
 * with the player's own way of stages. A payment arrives in `spent`, which looks through `tracks`
 * for the races that count those goods and adds the amount to both the contest and the way.
 * Contests are settled at login and at the start of a new day, and their boards go out under the
 * ids of the activity books. Goods, stages, tiers and letters come from the samples.
 */
import type { BagCondition } from '#activities/records';
import type { Amount } from '#core/goods/enough';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { weekday } from '#core/time/dayStart';
import { type ActivityBook, activityBook, type BookOptions } from '#server/core/activityBook';
import { type Contest, contest } from '#server/core/contest';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import * as rows from './activities.ts';
import * as sample from './sample.ts';

const { TID_JADE_ID, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, IMM_43, IMM_47 } = StaticData;

/**
 * The weekday runs from 1 to 7 by the clock of the game, so the goods of weekday 3 are at index 2.
 */
const today = (player: Player) => weekday(player.game.clock.second());
const dayGoods = (player: Player) => sample.DAY_GOODS[today(player) - 1];

/** Bags that only say what places bring. */
const places = (tiers: sample.Tiers, conditions: (last: number) => readonly BagCondition[]) =>
  tiers.map(([last, goods]) => ({ goods, need: Number.MAX_SAFE_INTEGER, conditions: conditions(last) }));

/**
 * Bags for places can't be fetched by hand: a claim is answered with a notice and nothing else.
 */
const refused: BookOptions['claim'] = ({ player }) => player.notice('406');

/** Moon and clouds take turns. */
const CLOUDS = { days: 5, every: 14, first: 12, shown: 1 };
/**
 * Starts 7 days after the clouds and repeats in the same rhythm. Clouds race on days 12 to 16 and
 * are on show on day 17; the moon follows on days 19 to 23 and is on show on day 24. Race and show
 * together must stay within 7 days, or the two would overlap.
 */
const MOON = { days: 5, every: 14, first: 19, shown: 1 };
/** What stands beside the race is sold for as long as its ranking is on show. */
const MOON_SALE = { ...MOON, days: MOON.days + MOON.shown, shown: 0 };
/**
 * A new run each day from day 9 on, with no days on show, so one day's race directly follows
 * another.
 */
const DAILY = { days: 1, every: 1, first: 9 };

/**
 * One book serves both the contest and the own way here, so its bags are stages that can be
 * claimed. The other two races keep their prizes for places and their stages in separate books.
 */
const clouds = activityBook(rows.soaring, {
  name: 'soaring',
  runs: CLOUDS,
  describe: 'soaring_clouds',
  detail: 'soaring_clouds_rules',
  backbanner: 'kite',
  p1: sample.CLOUD_GOODS,
  p4: 'soaring_clouds_goal',
  bags: sample.cloudWay.map(([need, goods]) => ({ need, goods })),
});

/**
 * Holds the prizes for places, once for each weekday. In the conditions `value` is the weekday and
 * `p1` the last place of the tier.
 */
const days = activityBook(rows.weekdaySoaring, {
  name: 'soaring_day',
  runs: DAILY,
  describe: 'soaring_day',
  detail: 'soaring_day_rules',
  backbanner: 'sundial',
  p4: 'soaring_day_goal',
  // Worked out for the player at hand, since the goods change with the weekday; a fixed `p1` would
  // be right on one day of the week.
  own: (player) => ({ p1: dayGoods(player) }),
  bags: [1, 2, 3, 4, 5, 6, 7].flatMap((day) =>
    places(sample.dayPrizes, (last) => [{ value: day, p1: last }]),
  ),
  claim: refused,
});

/**
 * The own way of the daily race. It must run on the same days as the book of prizes above, which
 * is why both take `DAILY`.
 */
const dayStages = activityBook(rows.weekdayStages, {
  name: 'soaring_day',
  runs: DAILY,
  describe: 'soaring_day',
  bags: [1, 2, 3, 4, 5, 6, 7].flatMap((day) =>
    sample.dayWay.map(([need, goods]) => ({
      need,
      goods,
      conditions: [{ value: day, p1: need }],
      // The book holds the stages of all seven weekdays. On weekday 3 those with the value 3 pass
      // and the other six sets don't.
      allowed: (player: Player) => today(player) === day,
    })),
  ),
});

const moon = activityBook(rows.soaringTwo, {
  name: 'soaring_moon',
  runs: MOON,
  describe: 'soaring_moon',
  detail: 'soaring_moon_rules',
  backbanner: 'moon',
  p1: sample.SECOND_GOODS,
  p4: 'soaring_moon_goal',
  bags: places(sample.secondPrizes, (last) => [{ value: 0, p1: last }]),
  claim: refused,
});

const moonStages: ActivityBook = activityBook(rows.soaringTwoStages, {
  name: 'soaring_moon',
  runs: MOON,
  describe: 'soaring_moon',
  // Taken from the act, or 0 if that has none. In the other books here that set `p1`, it names the
  // goods to be spent.
  own: (_player, { act }) => ({ p1: act.p1 ?? 0 }),
  bags: sample.secondWay.map(([need, goods]) => ({ need, goods })),
});

const JADE = 6;
/**
 * The price is given once and used twice, as the cost and inside the condition, so what is shown
 * and what is paid can't differ. `terms` decides which field of the condition holds it: `p4` in
 * the stall, `p3` in the offers.
 */
const ware = (price: number, times: number, goods: string, terms: (price: number) => BagCondition) => ({
  goods,
  times,
  cost: { tid: TID_JADE_ID, count: price },
  conditions: [terms(price)],
});

const stall = activityBook(rows.soaringTwoShop, {
  name: 'soaring_moon',
  runs: MOON_SALE,
  describe: 'soaring_moon_shop',
  backbanner: 'lantern',
  bags: (
    [
      [60, 10, `${ENCHANT_STONE},2`],
      [100, 5, `${IMM_43},5|${IMM_47},5`],
      [240, 3, `${TID_STAR_1},2`],
      [500, 2, `${EUQIP_EVO},4|${ENCHANT_STONE},6`],
    ] as const
  ).map(([price, times, goods]) =>
    ware(price, times, goods, (p4) => ({ value: 0, p2: times, p3: JADE, p4 })),
  ),
});

const offers = activityBook(rows.soaringTwoOffers, {
  name: 'soaring_moon',
  runs: MOON_SALE,
  describe: 'soaring_moon_offers',
  backbanner: 'gift',
  bags: [
    ware(180, 1, `${TID_STAR_1},3|${ENCHANT_STONE},4`, (p3) => ({ value: 0, p3, p4: JADE })),
    ware(360, 1, `${EUQIP_EVO},5|${TID_STAR_1},4`, (p3) => ({ value: 0, p3, p4: JADE })),
  ],
});

/** A race for the time of its activity. `most` is what the most eager of the made-up players spends. */
const race = (name: keyof typeof sample.letters, book: ActivityBook, tiers: sample.Tiers, most: number) =>
  contest({
    name: `soaring_${name}`,
    book,
    places: tiers.at(-1)?.[0] ?? 0,
    closes: rows.CLOSED,
    letter: sample.letters[name],
    prize: (place) => sample.prizeIn(tiers, place),
    // Strength counts squared: with `most` 90, a share of 0.5 and a strength of 0.8 this gives 90
    // × 0.5 × 0.64 = 28.8. Half the strength leaves a quarter of the amount.
    rivals: ({ strength }, share) => most * share * strength ** 2,
  });

/**
 * The daily and the moon contest are tied to the books with prizes for places, not to those with
 * the stages. Each contest has as many places as its last tier reaches.
 */
const races = {
  clouds: race('cloud', clouds, sample.cloudPrizes, 900),
  day: race('day', days, sample.dayPrizes, 90),
  moon: race('second', moon, sample.secondPrizes, 160),
};

/** Each race, what counts in it, and where the player's own way is kept. */
const tracks: readonly [goods: (player: Player) => number, contest: Contest, way: ActivityBook][] = [
  [() => sample.CLOUD_GOODS, races.clouds, clouds],
  [dayGoods, races.day, dayStages],
  [() => sample.SECOND_GOODS, races.moon, moonStages],
];

/**
 * Goes through all races and not just the running one, as a race may have ended while the player
 * was away.
 */
const settle = (player: Player) => {
  for (const one of Object.values(races)) one.settle(player);
};

/**
 * Puts the id of the given book over the board, so it must come after the spread. For the daily
 * race that is the book of the stages, although the contest itself runs on the book of prizes.
 */
const told =
  (contest: Contest, { id }: ActivityBook) =>
  (player: Player) => ({ ...contest.board(player), aid: id });

export default defineWorld({
  activities: [clouds, days, dayStages, moon, moonStages, stall, offers],
  spent(player: Player, amounts: readonly Amount[]) {
    for (const [goods, contest, way] of tracks) {
      const count = amounts.find(({ tid }) => tid === goods(player))?.count;
      // Most payments don't concern a given race. Without its goods, or with a count of 0, neither
      // its contest nor its way is touched.
      if (!count) continue;
      contest.earn(player, count);
      // Counted apart from the contest, so the own way goes on in the last hour when the ranking
      // is closed.
      way.earn(player, count);
    }
  },
  login: { counters: settle },
  newDay: settle,
  // The two take turns.
  marks: (player) => ({ cross_fly_top: races.clouds.top(player) || races.moon.top(player) }),
  rankings: {
    [RankType.cross_fly_rank]: told(races.clouds, clouds),
    [RankType.cross_fly_2_rank]: told(races.day, dayStages),
    [RankType.SOARING_RANK_TWO]: told(races.moon, moon),
  },
});
