/*
 * Sets up the activities that a server runs for the festivals: which days they take, what they ask
 * for and what they give. The goals are built by `stages`, and `hunt` wraps it to add a look that
 * changes by the week. Hunts and stages pay out festival points, which the exchange and the market
 * take as their cost. `p3` puts an activity into its group on the grounds, where 1 is the lotus, 2
 * the drums, 3 the feast and 4 the market, and `sort` orders those that share one.
 */
import { StaticData } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import { activityBook, type BagOffer } from '#server/core/activityBook';
import { Deed } from '#server/core/deed';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { festivalLooks } from '#widgets/personal/looks/sample';
import { RECHARGE_JUMP } from '../../shops/vip/jumps.ts';
import { exchanges, goals, godGift, grounds, market } from './activities.ts';

const POINTS = StaticData.TIPS_GOODS_102401601;
const WEEK = 7;
/** The day of the week on which the drums begin. */
const DRUMS = 5;
/**
 * Has to equal the number of `hunt` calls, whose turns count from 0. A third hunt with turn 2
 * would find no looks while this is 2, and so have no week to give.
 */
const HUNTS = 2;

/** The jump to where foes and bosses are. */
const ROAD = 1;

/** Goals of one kind that follow each other, with more and more festival points, and the way to them. */
const stages = (
  needs: readonly number[],
  title: TextKey,
  way: number,
  extra: readonly string[],
): BagOffer[] =>
  needs.map((need, index) => ({
    need,
    p1: way,
    p4: title,
    goods: `${POINTS},${20 * (index + 1)}|${extra[index % extra.length]}`,
  }));

/**
 * The same, and the last goal brings a look as well: another one each week. Hunts take turns with those that there are. `first`
 * is the day on which the hunt runs first.
 */
const hunt = (turn: number, first: number, ...goals: Parameters<typeof stages>) => {
  // Deals the looks out in turn: the lotus hunt gets those at 0, 2, 4 and so on, the drums those
  // at 1, 3, 5, so no place in the list goes to both.
  const ownLooks = festivalLooks.filter((_, index) => index % HUNTS === turn);
  const weeks = ownLooks.map((look) => {
    // Built anew for each look, because the last bag is changed below. Shared bags would gather
    // the looks of all weeks.
    const bags = stages(...goals);
    const last = bags[bags.length - 1];
    // With five goals the last has index 4: it gives 20 * 5 = 100 points, the second of the three
    // `PILLS` (4 % 3 = 1), and then one of the look.
    last.goods += `|${look},1`;
    return bags;
  });
  // Weeks count from the hunt's first day, not from day 1, so that a look doesn't change in the
  // middle of a run. For the drums, days 5 to 11 give week 0 and day 12 gives (12 - 5) / 7 = 1.
  // Earlier days are held at week 0, as a negative index would find nothing, and after the last
  // look the first comes round again.
  return ({ day }: Player) => weeks[Math.floor(Math.max(day - first, 0) / WEEK) % weeks.length];
};

/**
 * Written as `tid,count`, which `stages` joins to the points with `|`. Three entries serve four or
 * five goals, because the index wraps around.
 */
const PILLS = ['500100001,1', `${StaticData.TID_GOODS_2},5`, '500100002,1'];

/** The festivals take turns through the week of a server; the market and the patrons' feast are always there. */
export default defineWorld({
  activities: [
    activityBook(grounds, {
      name: 'festivals',
      runs: { days: WEEK, every: WEEK },
      describe: 'festival_title',
      detail: 'festival_story',
      p4: `${godGift.type}`,
      p5: 'festival_prizes',
      bags: [],
    }),

    activityBook(goals, {
      name: 'lotus',
      runs: { days: 4, every: WEEK, shown: 1 },
      describe: 'festival_lotus_goals',
      backbanner: 'lotus',
      p3: 1,
      sort: 1,
      counts: [Deed.BOSS],
      bags: hunt(0, 1, [3, 10, 25, 50, 100], 'festival_bosses', ROAD, PILLS),
    }),
    activityBook(exchanges, {
      name: 'lotus_exchange',
      runs: { days: 5, every: WEEK },
      describe: 'festival_exchange',
      p1: POINTS,
      backbanner: 'lotus',
      p3: 1,
      sort: 2,
      bags: [
        { cost: `${POINTS},20`, goods: `${StaticData.IMM_41},2`, times: 10 },
        { cost: `${POINTS},40|300100002,2`, goods: '500100004,1', times: 5 },
        { cost: `${POINTS},60|300100002,3|300100003,1`, goods: '500100003,1', times: 2 },
      ],
    }),

    activityBook(goals, {
      name: 'drums',
      runs: { days: 3, every: WEEK, first: DRUMS, shown: 1 },
      describe: 'festival_drum_goals',
      backbanner: 'drum',
      p3: 2,
      sort: 1,
      counts: [Deed.KILL],
      bags: hunt(1, DRUMS, [50, 200, 500, 1000, 2000], 'festival_kills', ROAD, PILLS),
    }),

    activityBook(goals, {
      name: 'patrons',
      runs: { days: WEEK, every: WEEK },
      describe: 'festival_patrons',
      backbanner: 'dumplings',
      p3: 3,
      counts: [Deed.CHARGE],
      bags: stages([6, 30, 98, 198], 'festival_recharge', RECHARGE_JUMP, [
        '500100004,1',
        '500100003,1',
        '501400001,2',
      ]),
    }),

    activityBook(goals, {
      name: 'elders',
      place: 1,
      runs: { days: WEEK, every: WEEK, first: 100 },
      describe: 'festival_elders',
      backbanner: 'tea',
      p3: 3,
      sort: 2,
      counts: [Deed.BOSS],
      bags: stages([50, 200, 500, 1000], 'festival_bosses', ROAD, PILLS),
    }),

    activityBook(market, {
      name: 'market',
      runs: { days: WEEK, every: WEEK },
      describe: 'festival_market',
      p3: 4,
      bags: [
        { cost: `${POINTS},10`, goods: `${StaticData.TID_GOODS_2},5`, times: 20 },
        { cost: `${POINTS},30`, goods: `${StaticData.IMM_43},2`, times: 10 },
        { cost: `${POINTS},30`, goods: `${StaticData.IMM_47},2`, times: 10 },
        { cost: `${POINTS},50`, goods: `${StaticData.TID_RENAME_CARD}`, times: 1 },
        { cost: `${POINTS},80`, goods: '501400001,1', times: 3 },
        { cost: `${POINTS},150`, goods: '390304601,1', times: 1 },
      ],
    }),

    activityBook(godGift, {
      name: 'god_gift',
      runs: { days: 3, every: WEEK, first: 2 },
      describe: 'festival_god_name',
      backname: 'festival_god_gift',
      detail: 'festival_god_story',
      p2: 1,
      bags: [{ price: 12, goods: `${StaticData.TID_JADE_ID},360|500100003,2|390204601,1` }],
    }),
  ],
});
