/*
 * Runs the server's side of the pass: the sale, a book of nine tasks and a book of five daily
 * rewards, all on the same calendar. They share one part per player, which holds the start, the
 * ownership and a counter for each group of tasks. Deeds raise the counters and the purchase sets
 * `owns`. The books store no progress here but work it out from that part, so whoever changes the
 * part has to tell the book.
 */
import { StaticData as Known } from '#core/tables/StaticData';
import { way } from '#core/tasks/sample/ways';
import type { TextKey } from '#core/text/TextTable';
import { DAY_SECONDS } from '#core/time/dayStart';
import { type ActivityBook, activityBook, type BagOffer } from '#server/core/activityBook';
import { Deed } from '#server/core/deed';
import { sendLeft } from '#server/core/mailBook';
import { runPart } from '#server/core/runPart';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { pass, passRewards, passTasks } from './activities.ts';

const { TID_JADE_ID: JADE, TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO } = Known;

/**
 * Runs begin on day 9, then 30, then 51. The one of day 30 lasts through day 34.
 */
const runs = { days: 5, every: 21, first: 9 };
/** On the day after, what is left can still be claimed. */
const claimed = { ...runs, shown: 1 };
const PRICE = 30;

const part = runPart({
  name: 'privilegePass',
  // A function, because `tasks` is declared further down: reading it right here would throw while
  // the module loads.
  book: () => tasks,
  fresh: (_player, start) => ({
    start,
    /** Has bought the pass. */
    owns: false,
    /** What was done, by the groups of the tasks. */
    done: {} as Record<number, number>,
  }),
});

interface TaskGroup {
  deeds: readonly number[];
  way: number;
  title: TextKey;
  needs: readonly number[];
  goods: string;
}

/**
 * The place in this list, counted from 1, is both the key in `done` and the condition value of the
 * tasks. Moving a group would hand its counts to another.
 */
const groups: readonly TaskGroup[] = [
  {
    deeds: [Deed.BOSS, Deed.CHAPTER_BOSS],
    way: way.anyBoss,
    title: 'pass_bosses',
    needs: [5, 20, 50],
    goods: `${TID_GOODS_2},8`,
  },
  {
    deeds: [Deed.STRENGTHEN],
    way: way.forge,
    title: 'pass_forge',
    needs: [10, 30, 80],
    goods: `${ENCHANT_STONE},1`,
  },
  {
    deeds: [Deed.SKILL],
    way: way.skills,
    title: 'pass_skills',
    needs: [5, 20, 50],
    goods: `${TID_GOODS_1},6`,
  },
];

/**
 * Each need becomes a task, and higher steps bring more jade. The second task of the forge, for
 * example, needs 30, has the condition value 2 and gives 10 * (1 + 1) = 20 jade with one enchant
 * stone.
 */
const tasks: ActivityBook = activityBook(passTasks, {
  name: 'pass_tasks',
  runs: claimed,
  describe: 'pass_tasks',
  backname: 'pass_name',
  backbanner: 'ticket',
  sort: 1,
  bags: groups.flatMap(({ way, title, needs, goods }, index) =>
    needs.map(
      (need, step): BagOffer => ({
        need,
        p1: way,
        p4: title,
        goods: `${JADE},${10 * (step + 1)}|${goods}`,
        conditions: [{ value: index + 1 }],
        progress: (player) => part(player).done[index + 1] ?? 0,
      }),
    ),
  ),
});

const rewards: ActivityBook = activityBook(passRewards, {
  name: 'pass_rewards',
  runs: claimed,
  describe: 'pass_rewards',
  backname: 'pass_name',
  detail: 'privilege_buy_11',
  backbanner: 'calendar',
  sort: 2,
  bags: [
    `${TID_GOODS_2},20`,
    `${ENCHANT_STONE},3`,
    `500100003,1`,
    `${TID_STAR_1},3`,
    `${EUQIP_EVO},3|500100004,1`,
  ].map(
    (goods, day): BagOffer => ({
      need: day + 1,
      goods: `${JADE},100|${goods}`,
      // Without the pass the progress stays 0, below the need of even the first day.
      progress: (player) => (part(player).owns ? dayOf(player) : 0),
    }),
  ),
  // Who has the pass gets what it brings, there or not.
  ripens: true,
});

const sale = activityBook(pass, {
  name: 'pass',
  runs,
  describe: 'pass_name',
  backbanner: 'ticket',
  bags: [{ need: PRICE, price: PRICE, goods: `${JADE},300|500100003,1` }],
  taken: ({ player }) => own(player),
});

/** Who buys it late has missed nothing. */
function dayOf(player: Player): number {
  // Full days since the start, plus one, but at most 5. After 36 hours that is 1 + 1 = 2, and on
  // the sixth day it is still 5.
  const { start } = part(player);
  return Math.min(Math.floor((player.game.clock.second() - start) / DAY_SECONDS) + 1, runs.days);
}

function own(player: Player): void {
  if (rewards.isShown(player)) {
    part(player).owns = true;
    // The change itself is empty: what has changed is `owns`, from which the book works out its
    // progress.
    rewards.change(player, () => {});
  } else {
    // Paid in the last moment, and heard of too late.
    const goods = rewards.bags(player).map(({ goods }) => goods);
    // A bar parts the goods within a day as well, so the joined days read as one list and go out
    // in a single letter.
    sendLeft(player, goods.join('|'), 'pass_name');
  }
}

export default defineWorld({
  activities: [sale, tasks, rewards],
  deeds: (player, kind, count) => {
    // A deed of no group gives -1 + 1 = 0 and is dropped below.
    const group = groups.findIndex(({ deeds }) => deeds.includes(kind)) + 1;
    if (!group || !tasks.isRunning(player)) return;
    const { done } = part(player);
    done[group] = (done[group] ?? 0) + count;
    // The count is already in the part, so nothing is added here.
    tasks.earn(player, 0);
  },
  /** The first tasks wait. */
  grown: (player) => {
    // This meets the first two boss tasks (5 and 20) and the first of the forge (10), but none of
    // the skills, where 2 of 5 are done.
    if (tasks.isRunning(player)) part(player).done = { 1: 20, 2: 12, 3: 2 };
  },
});
