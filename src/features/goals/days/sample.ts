import { type Row, reserveIds } from '#content/define';
import { ShopType } from '#core/shop/rules';
import { StaticData as Known } from '#core/tables/StaticData';
import { Measure } from '#core/tasks/deeds';
import { GoalType } from '#core/tasks/goalTypes';
import { goalDay } from '#core/tasks/sample/goals';
import { way } from '#core/tasks/sample/ways';
import { goalTitle, scrollOf } from '../../character/titles/sample.ts';

/** Days for what no feature raises by itself. */
export const levelGoal = goalDay(GoalType.LEVEL, {
  day: 5,
  measure: Measure.LEVEL,
  title: (level) => `Reach level ${level}`,
  needs: [70, 85, 100, 120, 140],
  way: way.road,
});

export const powerGoal = goalDay(GoalType.POWER, {
  day: 7,
  measure: Measure.POWER,
  title: (power) => `Grow to a power of ${power}`,
  needs: [40_000, 60_000, 80_000, 110_000, 150_000],
  way: way.bag,
});

const SEALS = Known.TID_GOODS_18;

/** What the tasks of a goal bring, one after the other. */
const taskRewards = [
  `${SEALS},20|${Known.TID_GOODS_2},5`,
  `${SEALS},30|${Known.TID_FAIRYISM_ID},200`,
  `${SEALS},40|500100001,1`,
  `${SEALS},60|500100002,1`,
  `${SEALS},100|500100003,1`,
];

const TITLES = 100;
/** What the first of a day wins. */
export const prizeKey = (type: number) => `${TITLES + type}_0_1`;

const types = [
  GoalType.CHAPTERS,
  GoalType.STRENGTHENING,
  GoalType.GEMS,
  GoalType.SKILLS,
  GoalType.LEVEL,
  GoalType.STARS,
  GoalType.POWER,
];

export const goalRewards: Record<string, string> = Object.fromEntries([
  ...taskRewards.map((goods, index) => [`goal_${index + 1}`, goods]),
  ...types.map((type) => [prizeKey(type), `${SEALS},100|${scrollOf(goalTitle(type))},1`]),
]);

/** What the titles of the week say of themselves, by the keys of texts. */
export const titleTexts = JSON.stringify(
  Object.fromEntries(types.map((type) => [goalTitle(type), { desc: 'goals_title' }])),
);

/** The last two days, for servers that take them from here. */
export const otherDays = JSON.stringify(
  Object.fromEntries(
    [GoalType.STARS, GoalType.POWER].map((type, index) => [
      index + 1,
      { dno: 6 + index, type, desc: `goals_desc_${type}`, rank: 0, arg: 0, data: [] },
    ]),
  ),
);

const MONEY = 5;

/** What seals buy without a limit, and what is paid with the rest of them once the treasury has closed. */
export const LAST_WARE = { tid: Known.TID_GOODS_13, price: 15 } as const;

/** Goods, how many at once, their price in seals, and how often they can be had; 0 for as often as one likes. */
const wares = [
  [Known.TID_GOODS_2, 10, 20, 10],
  [Known.TID_FASHION_ID, 3, 30, 5],
  [Known.TID_MOUNT, 3, 30, 5],
  [Known.TID_GOODS_10, 1, 50, 4],
  [Known.TID_GOODS_302801601, 2, 60, 3],
  [Known.ENCHANT_STONE, 2, 80, 3],
  [Known.TID_STAR_1, 1, 100, 3],
  [LAST_WARE.tid, 1, LAST_WARE.price, 0],
] as const;

const first = reserveIds('shoptemp', 'goals');
export const treasury: Row[] = wares.map(([itemid, count, price, smbc], sort) => ({
  tid: first + sort,
  type: ShopType.GOAL,
  itemid,
  count,
  price,
  moneytype: MONEY,
  discount: 100,
  sort,
  smbc,
}));

const FIRST_NOTICE = 9_100_001;
/** What the letters of the week say. */
export const Letter = {
  PRIZE: FIRST_NOTICE,
  PRIZE_TEXT: FIRST_NOTICE + 1,
  SEALS: FIRST_NOTICE + 4,
  SEALS_TEXT: FIRST_NOTICE + 5,
} as const;

export const letters: Row[] = [
  'First place',
  'Nobody came further yesterday than you. The title is yours.',
  // Players may still have such letters.
  'Kept goals',
  'The days of goals are over. This was still waiting for you.',
  'Pledge seals',
  'The treasury has closed. The seals that you had left were exchanged for this.',
].map((text, index) => ({ tid: FIRST_NOTICE + index, text }));
