/*
 * Plays the server's side of the season: it sets up six activity books and tells the world which
 * events move them. A log-in and a new day both reach countDay, which adds a day to the log-in
 * gifts and frees today's seal. Deeds pass through KINDS to advance, which keeps the progress of
 * the tasks in p5 of their book. Market and recharging need no handler here, as their prices and
 * counted deeds are given with their bags.
 */
import { StaticData } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import { type ActivityBook, activityBook, type BagOffer } from '#server/core/activityBook';
import { Deed } from '#server/core/deed';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import {
  seasonCharge,
  seasonLogin,
  seasonMain,
  seasonShop,
  seasonSign,
  seasonTask,
} from '../core/activities.ts';
import { SeasonDeed } from '../core/deeds.ts';
import { CLAW, COIN } from '../core/goods.ts';
import { announced, daysSince, SEASON, seasonBook, seasonOf } from '../core/sample.ts';
import { TaskKind, type TaskProgress } from '../core/tasks.ts';

const {
  ENCHANT_STONE,
  EUQIP_EVO,
  FENG_HUANG_HUO,
  IMM_41,
  TID_GOLD_ID: GOLD,
  TID_JADE_ID: JADE,
  TID_STAR_1,
} = StaticData;

const season = activityBook(seasonMain, {
  name: SEASON,
  runs: announced,
  bags: [],
  own: (player) => ({ p1: seasonOf(player) }),
});

// A gift for each of the first days, and a seal for every day

const login = seasonBook(seasonLogin, {
  name: 'season_login',
  describe: 'season_login_text',
  backname: 'season_login',
  backbanner: 'gift',
  bags: [
    `${COIN},20|${GOLD},20000`,
    `${ENCHANT_STONE},10`,
    `${COIN},30|${JADE},50`,
    `${IMM_41},5`,
    `${COIN},40|${JADE},80`,
    `${EUQIP_EVO},5`,
    `${COIN},50|${ENCHANT_STONE},15`,
    `${FENG_HUANG_HUO},3`,
    `${COIN},80|${TID_STAR_1},1`,
  ].map((goods, index) => ({ need: index + 1, goods, conditions: [{ value: index + 1, p1: index + 1 }] })),
});

/** The first bag is that of today, and can be taken again tomorrow. */
const sign = seasonBook(seasonSign, {
  name: 'season_sign',
  describe: 'season_sign_text',
  backname: 'season_sign',
  backbanner: 'wax-seal',
  bags: [
    { goods: `${COIN},10|${GOLD},5000`, conditions: [{ value: 0, p1: 0 }] },
    ...(
      [
        [3, `${COIN},30|${ENCHANT_STONE},5`],
        [7, `${COIN},50|${JADE},100`],
        [12, `${COIN},80|${EUQIP_EVO},4`],
        [18, `${COIN},120|${JADE},200`],
        [24, `${COIN},200|${TID_STAR_1},2`],
      ] as const
    ).map(
      ([need, goods]): BagOffer => ({
        need,
        goods,
        p4: 'season_sign_days',
        conditions: [{ value: need, p1: need }],
      }),
    ),
  ],
  // Place 0 is the bag of today, and only that one adds a seal. SeasonSignView reads act.p1 as the
  // number of seals set: at 2, a claim makes it 3, and the first three places show wax.
  taken: ({ player, place }) => {
    if (place === 0)
      sign.change(player, ({ act }) => {
        act.p1 = (act.p1 ?? 0) + 1;
      });
  },
});

/** The day on which the last log-in counted. */
const days = slice('seasonDays', () => ({ counted: 0 }));

/**
 * Runs at log-in and at the change of day, so it may come more than once on one day; counted lets
 * only the first call through. The check for a running season stands first, so a day outside it is
 * not marked as counted.
 */
function countDay(player: Player): void {
  if (!login.isRunning(player) || days(player).counted === player.day) return;
  days(player).counted = player.day;
  login.earn(player, 1);
  sign.change(player, ({ taken }) => {
    // Only the mark of today's bag goes; those of the gifts for 3, 7 and more days stay, so these
    // are not given twice.
    delete taken[0];
  });
}

// Tasks, the market, and what recharging brings

const TASKS: readonly [kind: number, title: TextKey, needs: readonly number[]][] = [
  [TaskKind.BOSSES, 'season_task_bosses_goal', [10, 30, 80, 150, 300]],
  [TaskKind.CLIMB, 'season_task_climb_goal', [3, 10, 20, 40, 80]],
  [TaskKind.HUNT, 'season_task_hunt_goal', [1, 5, 12, 25, 45]],
];

/**
 * All five steps of a kind read the same progress. The goods alternate: the first step gives 20
 * COIN and 2 enchant stones, the second 40 COIN and 60 jade, the third 60 COIN and 4 stones.
 */
const tasks: ActivityBook = seasonBook(seasonTask, {
  name: 'season_tasks',
  describe: 'season_task_text',
  backname: 'season_tasks',
  backbanner: 'scrolls',
  bags: TASKS.flatMap(([kind, p4, needs]) =>
    needs.map((need, index) => ({
      need,
      p4,
      goods: `${COIN},${20 + 20 * index}|${index % 2 ? JADE : ENCHANT_STONE},${index % 2 ? 40 + 20 * index : 2 + index}`,
      conditions: [{ value: need, p1: kind }],
      // doneOf reads tasks, so this may run only once tasks has been assigned, not while the book
      // is being built.
      progress: (player) => doneOf(player)[kind]?.process ?? 0,
    })),
  ),
});

/**
 * p5 is unset until the first deed counts, hence the empty object.
 */
function doneOf(player: Player): Partial<Record<number, TaskProgress>> {
  return (tasks.state(player).act.p5 ?? {}) as Partial<Record<number, TaskProgress>>;
}

/**
 * Two deeds may feed one kind: both sorts of boss add to BOSSES.
 */
const KINDS: Partial<Record<number, number>> = {
  [Deed.BOSS]: TaskKind.BOSSES,
  [Deed.CHAPTER_BOSS]: TaskKind.BOSSES,
  [SeasonDeed.LEVEL]: TaskKind.CLIMB,
  [SeasonDeed.HUNT]: TaskKind.HUNT,
};

function advance(player: Player, kind: number, count: number): void {
  const all = doneOf(player);
  tasks.change(player, ({ act }) => {
    // The other kinds are carried over into a new object. With 8 done and a count of 2, the kind
    // stands at 10.
    act.p5 = { ...all, [kind]: { process: (all[kind]?.process ?? 0) + count } };
  });
}

const WARES: readonly [goods: string, price: number, times: number][] = [
  [`${TID_STAR_1},1`, 20, 5],
  [`${EUQIP_EVO},1`, 25, 20],
  [`${FENG_HUANG_HUO},1`, 40, 10],
  [`${ENCHANT_STONE},5`, 30, 30],
  [`${IMM_41},5`, 20, 4],
  [`${JADE},50`, 10, 10],
  [`${CLAW},1`, 10, 10],
  [`${GOLD},50000`, 20, 20],
];

/**
 * p2 tells the client which currency the purse shows, so it has to match the one in cost.
 */
const shop = seasonBook(seasonShop, {
  name: 'season_shop',
  describe: 'season_shop_text',
  backname: 'season_shop',
  backbanner: 'purse',
  p2: COIN,
  bags: WARES.map(([goods, price, times]) => ({
    goods,
    times,
    cost: `${COIN},${price}`,
    conditions: [{ value: price, p1: COIN }],
  })),
});

/**
 * The step at 30 has index 1 and gives 100 COIN, 90 jade and 4 EUQIP_EVO; the one at 6 gives 50,
 * 18 and 2 enchant stones.
 */
const charge = seasonBook(seasonCharge, {
  name: 'season_charge',
  describe: 'season_charge_text',
  backname: 'season_charge',
  backbanner: 'chest',
  counts: [Deed.CHARGE],
  bags: [6, 30, 98, 198, 328, 648].map((need, index) => ({
    need,
    p4: 'season_recharge',
    // More money brings more, by what the market asks for either stone.
    goods: `${COIN},${50 * (index + 1)}|${JADE},${need * 3}|${index % 2 ? `${EUQIP_EVO},${2 + 2 * index}` : `${ENCHANT_STONE},${2 + 5 * index}`}`,
  })),
});

export default defineWorld({
  activities: [season, login, sign, tasks, shop, charge],
  login: { counters: countDay },
  newDay: countDay,
  deeds: (player, deed, count) => {
    const kind = KINDS[deed];
    // Deeds outside KINDS give undefined and end here. A kind of 0 would be dropped too, so the
    // kinds must not be zero.
    if (kind && tasks.isRunning(player)) advance(player, kind, count);
  },
  /** The player was there on the days before. */
  grown: (player) => {
    // At most three days are credited: 10 days since give 3, and 1 gives 1.
    if (login.isRunning(player)) login.earn(player, Math.min(3, daysSince(player)));
  },
  /** Before its beginning the client asks for the season once more. */
  screenData: { season_unlock: (player) => season.isShown(player) && season.change(player, () => {}) },
});
