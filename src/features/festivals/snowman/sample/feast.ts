/*
 * Runs the feast of lights on the server: candles lit by task points, a lamp shop opened by common
 * purchases, a wheel paid with recharges, and wax to exchange. The four activity books share one
 * name and one calendar, so they begin and end together. Deeds feed them: any deed may bring wax,
 * and recharging feeds the wheel, while claimed tasks earn points for the candles. Most state
 * belongs to the player, but the count of lamps bought belongs to the realm. What was earned and
 * not collected is worked out by `owes`.
 */
import { amountsOf } from '#core/goods/enough';
import { Outgoing } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import { type ActivityBook, activityBook } from '#server/core/activityBook';
import { bossFinds } from '#server/core/bossFinds';
import { Deed } from '#server/core/deed';
import { type DrawBook, drawBook } from '#server/core/drawBook';
import {
  claimTask,
  isFinished,
  keptTasks,
  offerTasks,
  tasksOf,
  taskTemplate,
  tellTasks,
} from '#server/core/taskBook';
import { slice, type WorldFeature } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import * as rows from '../activities.ts';
import { milestonesOf, reachedPoints } from '../milestones.ts';
import { feastTasks, pointsOf, WAX } from '../sample.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;
const { IMM_41, IMM_43, IMM_45, IMM_47, TIPS_GOODS_102401601: SPARKS } = Known;

/** The lights burn every second week. */
const runs = { days: 4, every: 14, first: 3 };
const name = 'lights';
const JADE = 6;

/**
 * One lookup serves all four books, since they share name and calendar. Its `start` also tells one
 * feast from the next.
 */
const runOf = (player: Player) => player.game.calendar.run(name, player.opened);

// Tasks bring sparks, and these light candles

const candles: ActivityBook = activityBook(rows.holidayTasks, {
  name,
  runs,
  sort: 1,
  describe: 'holiday_tasks',
  detail: 'holiday_tasks_rules',
  backbanner: 'candles',
  p4: `0,${SPARKS}`,
  bags: (
    [
      [10, `${TID_GOODS_2},10`],
      [20, `${IMM_43},2`],
      [30, `${ENCHANT_STONE},1`],
      [45, `${TID_STAR_1},1`],
      [60, `${EUQIP_EVO},1`],
    ] as const
  ).map(([need, goods]) => ({ need, goods })),
  // Finished tasks that nobody has turned in light candles at the end, too.
  owes: (player) => {
    // `p1` holds the points already handed in, and the kept tasks are added on top. With 10 points
    // and an unclaimed task worth 10, `all` is 20.
    const { p1 = 0 } = candles.state(player).act;
    const all = keptTasks(player, 'holiday').reduce((sum, tid) => sum + pointsOf(tid), p1);
    // Only candles between the two sums: with 10 and 20 that is the one at 20. Those up to `p1`
    // are lit already and are not listed here again.
    const lit = candles.bags(player).filter(({ need = 0 }) => need > p1 && need <= all);
    return lit.flatMap(({ goods }) => amountsOf(goods));
  },
});

/**
 * Remembers for which feast the tasks were given out, by its start; 0 stands for none so far.
 */
const offered = slice('feastTasks', () => ({ start: 0 }));

/** Each feast begins with new tasks. */
function offer(player: Player): void {
  const { start } = runOf(player);
  // Login and a new day both come here. Without the comparison, each of them would hand out the
  // tasks anew in the middle of a feast.
  if (!candles.isRunning(player) || offered(player).start === start) return;
  offered(player).start = start;
  offerTasks(
    player,
    'holiday',
    feastTasks.map(({ tid }) => Number(tid)),
  );
}

// The lamp shop: what all have bought opens the rest

/** What the made-up players of a server buy in a whole feast. */
const SHOPPERS = 900;
/**
 * Kept for the realm and not for the player, as the shop opens by what everyone there buys.
 */
const purchases = slice('lampShop', () => ({ start: 0, bought: 0 }));

/**
 * Gives the stored counter along with the total. The counter is set back to 0 when a new feast has
 * begun, so read and change it only through this function.
 */
function boughtBy(player: Player) {
  const { start, end } = runOf(player);
  const own = purchases(player.realm);
  if (own.start !== start) Object.assign(own, { start, bought: 0 });
  // The made-up buyers come in evenly over the feast. Halfway through they have bought 450, and
  // with 20 real purchases the total is 470. The clamp keeps their share between 0 and 900 outside
  // the run.
  const passed = (player.game.clock.second() - start) / (end - start);
  return { own, all: own.bought + Math.floor(SHOPPERS * Math.min(Math.max(passed, 0), 1)) };
}

const lamps: ActivityBook = activityBook(rows.holidayGroup, {
  name,
  runs,
  sort: 2,
  describe: 'holiday_group',
  detail: 'holiday_group_rules',
  backbanner: 'lantern',
  // `p1` is the total of all, `p2` what this player has bought, summed over the bags.
  own: (player, { taken }) => ({
    p1: boughtBy(player).all,
    p2: String(Object.values(taken).reduce((sum, times) => sum + times, 0)),
  }),
  bags: (
    [
      [0, 20, 5, `${TID_GOODS_2},10`],
      [200, 110, 3, `${IMM_41},3|${IMM_45},3`],
      [450, 150, 3, `${ENCHANT_STONE},3`],
      [700, 300, 2, `${TID_STAR_1},2|${EUQIP_EVO},1`],
    ] as const
  ).map(([need, price, times, goods]) => ({
    goods,
    times,
    cost: { tid: TID_JADE_ID, count: price },
    conditions: [{ value: need, p2: price, p5: JADE }],
    // `conditions` carries the threshold for display, while this is the check on the server. Both
    // use `need`, so they cannot drift apart.
    allowed: (player) => boughtBy(player).all >= need,
  })),
  // Going through `boughtBy` makes sure that the purchase lands in the counter of the current
  // feast. The total concerns everyone, hence `askAll` afterwards.
  taken: ({ player, count }) => {
    boughtBy(player).own.bought += count;
    lamps.askAll(player);
  },
});

// The wheel: `act.p1` is what was recharged, `act.p2` the points that turns have used

const TURN = 10;
/**
 * All together 10 + 10 + 15 + 15 + 20 = 70 points, which is seven turns. With the free one that
 * makes eight, one for each prize.
 */
const MILESTONES = '30,10|80,10|130,15|200,15|300,20';
/**
 * The weights add up to 90: they are shares and not percent. The place in this list is the slot on
 * the wheel and the key in `taken`, so reordering during a feast would mix up what was won.
 */
const PRIZES: readonly (readonly [goods: string, weight: number])[] = [
  [`${TID_GOODS_2},20`, 20],
  [`${TID_JADE_ID},100`, 10],
  [`${IMM_43},4`, 14],
  ['500100004,2', 4],
  [`${TID_GOODS_1},15`, 18],
  [`${ENCHANT_STONE},3`, 8],
  [`${IMM_47},4`, 14],
  [`${TID_STAR_1},5`, 2],
];

/**
 * The free turn is added as 10 points from the start. After 130 recharged and two turns there are
 * 10 + 35 - 20 = 25 left.
 */
const pointsLeft = ({ p1 = 0, p2 = 0 }: { p1?: number; p2?: number }) =>
  TURN + reachedPoints(milestonesOf(MILESTONES), p1) - p2;

const wheel: ActivityBook = activityBook(rows.holidayTurntable, {
  name,
  runs,
  sort: 3,
  describe: 'holiday_turntable',
  detail: 'holiday_turntable_rules',
  backbanner: 'lanterns',
  p3: TURN,
  p4: MILESTONES,
  p5: SPARKS,
  // Mind the two meanings of `p2`: stored, it is the points used; sent to the client, it is the
  // points left, as a string.
  own: (_player, { act }) => ({ p1: act.p1 ?? 0, p2: String(pointsLeft(act)) }),
  bags: PRIZES.map(([goods]) => ({ goods, need: Infinity })),
  // With `need` at Infinity no recharge ever reaches a bag by itself, and a direct claim is only
  // answered with a notice. Prizes come from turns, and those still owed are drawn at the end.
  owes: (player) => turns.unmade(player, unturned(player)),
  claim: ({ player }) => player.notice('s4'),
});

/** Turns that were paid for and not made. The first one is a present. */
function unturned(player: Player): number {
  const { act, taken } = wheel.state(player);
  const paid = Math.floor(reachedPoints(milestonesOf(MILESTONES), act.p1 ?? 0) / TURN);
  // A free turn that was not made is not owed. With one turn paid: none made gives min(1, 2) = 1,
  // one made gives 1, two made give 0.
  return Math.max(0, Math.min(paid, paid + 1 - Object.keys(taken).length));
}

const turns: DrawBook = drawBook({
  name: wheel.name,
  // A prize already won has nothing left, which is how each one is won only once.
  prizes: (player) =>
    PRIZES.map(([goods, weight], place) => ({
      goods,
      weight,
      left: wheel.state(player).taken[place] ? 0 : 1,
    })),
  // The draw itself asks for no price. The points are checked in `turn` before and booked in
  // `taken` after.
  price: () => undefined,
  taken: (player, [place]) => {
    wheel.change(player, ({ taken, act }) => {
      taken[place] = 1;
      act.p2 = (act.p2 ?? 0) + TURN;
    });
  },
  // The record has told it.
  won: () => {},
});

/**
 * The order decides which notice is given: closed, then all prizes gone, then too few points.
 * `draw` must come last, because it has no price that would stop it.
 */
function turn(player: Player): void {
  const { taken, act } = wheel.state(player);
  if (!wheel.isRunning(player)) player.notice('s4');
  else if (Object.keys(taken).length >= PRIZES.length) player.notice('holidayFunny9');
  else if (pointsLeft(act) < TURN) player.notice('holidayFunny10');
  else turns.draw(player);
}

// What is left of the candles

const wax = activityBook(rows.holidayRecycle, {
  name,
  runs,
  sort: 4,
  describe: 'holiday_recycle',
  detail: 'holiday_recycle_rules',
  backbanner: 'candle-holder',
  bags: (
    [
      [3, `${TID_GOLD_ID},5000`, 20],
      [10, `${TID_GOODS_2},5`, 10],
      [25, `${TID_JADE_ID},30`, 5],
    ] as const
  ).map(([count, goods, times]) => ({ goods, times, cost: `${WAX},${count}` })),
});

const finds = bossFinds({
  name: 'waxFinds',
  every: 2,
  goods: `${WAX},1`,
  // Bosses leave wax only while it can be exchanged.
  isOn: (player) => wax.isRunning(player),
});

export const feastWorld: WorldFeature = {
  activities: [candles, lamps, wheel, wax],
  login: { tasks: offer },
  newDay: offer,
  claimed: {
    // The points are added first, and then the client is told about the task.
    holiday: (player, { tid }) => {
      candles.earn(player, pointsOf(tid));
      tellTasks(player, [tid]);
    },
  },
  requests: {
    [Outgoing.FunnyMsgProxy.sendHolidayTurntable]: turn,
    // Holiday tasks are named by what they count.
    [Outgoing.TaskMsgProxy.holidyTaskComplete]: (player, _empty, type) => {
      // The client sends the kind of deed and not an id. This finds the right task only because no
      // two tasks of the feast count the same kind.
      const kind = whole(type);
      const tid = tasksOf(player, 'holiday').find(
        (one) => taskTemplate(one)?.type === kind && isFinished(player, one),
      );
      // Without a finished task of that kind nothing is claimed; a failed claim gets the same
      // notice.
      if (tid === undefined || !claimTask(player, tid)) player.notice('funny2');
    },
  },
  deeds: (player, kind, count) => {
    finds(player, kind, count);
    // Adds to the wheel's `p1`, from which the milestones are worked out anew each time.
    if (kind === Deed.CHARGE) wheel.earn(player, count);
  },
};
