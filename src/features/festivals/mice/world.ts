import type { Amount } from '#core/goods/enough';
import { seededRandom } from '#core/seededRandom';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { dayNumber } from '#core/time/dayStart';
import { activityBook, type BagOffer } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { sendMail } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { advanceTask, offerTasks, tellTasks } from '#server/core/taskBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { Unfetched } from '../../packs/core/sample.ts';
import { CARDS, loginDays, miceExchange, mouseBless, turnBrand } from './activities.ts';
import { brandTasks, LOGIN_VIP, LOGINS, PRIZES } from './sample.ts';

const runs = { days: LOGINS.length, every: 14, first: 8 };

// Something for each day

/** The day of the run on which the player stands, from 0 on. */
const dayOf = (player: Player) =>
  dayNumber(player.game.calendar.run(days.name, player.opened).start, player.game.clock.second()) - 1;

const isToday = (player: Player, day: number) => Number(days.isRunning(player) && dayOf(player) === day);

const days = activityBook(loginDays, {
  ...{ name: 'mice', runs, sort: 1, describe: 'mice_days', detail: 'mice_days_rules', backbanner: 'lantern' },
  own: (player) => ({ p1: dayOf(player) }),
  bags: LOGINS.flatMap(([all, vips], day): BagOffer[] => [
    { goods: all, need: 1, progress: (player) => isToday(player, day), conditions: [{ value: day }] },
    {
      ...{ goods: vips, need: 1, conditions: [{ value: day, p1: LOGIN_VIP }] },
      progress: (player) => (role(player).vipGrade >= LOGIN_VIP ? isToday(player, day) : 0),
    },
  ]),
  taken: ({ player, place }) => {
    if (place % 2 === 0) visits(player).isOpen = false;
  },
});

/** The last day on which the player was there, and whether its bag still waits. */
const visits = slice('mice', () => ({ start: 0, day: 0, isOpen: false }));

/** Who was there and has forgotten the bag of the day gets it by mail. */
function visit(player: Player): void {
  const own = visits(player);
  const { start } = player.game.calendar.run(days.name, player.opened);
  const day = days.isRunning(player) ? dayOf(player) : -1;
  if (own.start === start && own.day === day) return;
  if (own.isOpen) {
    sendMail(player, { ...Unfetched, goods: LOGINS[own.day][0] });
    if (own.start === start)
      days.change(player, ({ taken }) => {
        taken[2 * own.day] = 1;
      });
  }
  Object.assign(own, { start, day: Math.max(day, 0), isOpen: day >= 0 });
}

// Swaps, and the granary

const { TID_GOLD_ID, TID_JADE_ID, TID_GOODS_1, TID_GOODS_2, IMM_41, IMM_43, IMM_47 } = StaticData;

const swaps = activityBook(miceExchange, {
  ...{ name: 'mice_exchange', runs, sort: 2, describe: 'mice_exchange', detail: 'mice_exchange_rules' },
  backbanner: 'gift',
  bags: [
    { cost: `${TID_GOODS_2},5`, goods: `${IMM_41},2`, times: 10 },
    { cost: `${IMM_41},6`, goods: `${IMM_43},3`, times: 5 },
    { cost: `${TID_GOODS_1},5`, goods: `${IMM_47},2`, times: 10 },
    { cost: `${IMM_47},8`, goods: '500100002,1', times: 3 },
    { cost: `${TID_GOODS_2},30`, goods: '500100003,1', times: 1 },
  ],
});

const granary = activityBook(mouseBless, {
  ...{ name: 'mouse_bless', runs, sort: 3, describe: 'mouse_bless', detail: 'mouse_bless_rules' },
  backbanner: 'gourd',
  counts: [Deed.CHARGE],
  bags: (
    [
      [6, `${TID_JADE_ID},60|${TID_GOODS_2},5`],
      [30, `${TID_JADE_ID},150|${TID_GOODS_1},10`],
      [98, `${TID_JADE_ID},300|500100003,1`],
      [198, `${TID_JADE_ID},600|500100003,2|${TID_GOLD_ID},100000`],
    ] as const
  ).map(([need, goods]) => ({ need, goods })),
});

// Cards

const TURN = 20;

/** The cards of a run are dealt once for each player. */
function prizeUnder(player: Player, place: number): Amount {
  const rolls = seededRandom(player.id + cards.state(player).start);
  const deck = [...PRIZES];
  for (let last = deck.length - 1; last > 0; last--) {
    const other = rolls.index(last + 1);
    [deck[last], deck[other]] = [deck[other], deck[last]];
  }
  const [tid, count] = deck[place];
  return { tid, count };
}

const cards = activityBook(turnBrand, {
  ...{ name: 'mice_cards', runs: { days: 4, every: 14, first: 15 }, describe: 'brand_title' },
  ...{ detail: 'brand_rules', backbanner: 'drum' },
  own: (player, { act, taken }) => ({
    ...{ p1: act.p1 ?? 0, p2: TURN },
    p4: Object.keys(taken)
      .map(Number)
      .map((place) => Object.values({ place, ...prizeUnder(player, place) }).join())
      .join('|'),
  }),
  bags: [{ need: Number.MAX_SAFE_INTEGER }],
  claim: ({ player, count }) => {
    const place = count - 1;
    const { act, taken } = cards.state(player);
    if (!cards.isRunning(player)) player.notice('s4');
    else if (place >= CARDS || taken[place]) player.notice('public127');
    else if ((act.p1 ?? 0) < TURN) player.notice('brand_short', TURN);
    else {
      cards.change(player, (state) => {
        state.taken[place] = 1;
        state.act.p1 = (state.act.p1 ?? 0) - TURN;
      });
      give(player, prizeUnder(player, place), { show: true });
    }
  },
});

function offer(player: Player): void {
  if (cards.isRunning(player))
    offerTasks(
      player,
      'turnBrand',
      brandTasks.map(({ tid }) => Number(tid)),
    );
}

const offered = slice('miceTasks', () => ({ start: 0 }));

export default defineWorld({
  activities: [days, swaps, granary, cards],
  login: {
    counters: visit,
    tasks: (player) => {
      const { start } = cards.state(player);
      if (cards.isRunning(player) && offered(player).start !== start) offer(player);
      offered(player).start = start;
    },
  },
  newDay: (player) => {
    visit(player);
    offer(player);
    offered(player).start = cards.state(player).start;
  },
  claimed: {
    turnBrand: (player, { tid, p1 }) => {
      cards.change(player, ({ act }) => {
        act.p1 = (act.p1 ?? 0) + Number(p1);
      });
      tellTasks(player, [tid]);
    },
  },
  joins: {
    [Outgoing.ChatMsgProxy.sendChatMsg]: (player) => advanceTask(player, StaticData.FIRST_CHAT, 1),
  },
});
