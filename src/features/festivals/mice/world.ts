import { type Amount, amountsOf } from '#core/goods/enough';
import { seededRandom } from '#core/seededRandom';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { dayNumber } from '#core/time/dayStart';
import { activityBook, type BagOffer } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { sendLeft } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { advanceTask, keptTasks, offerTasks, taskTemplate, tellTasks } from '#server/core/taskBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { CARDS, loginDays, miceExchange, mouseBless, turnBrand } from './activities.ts';
import { brandTasks, GRAIN, LOGIN_VIP, LOGINS, PRIZES } from './sample.ts';

const runs = { days: LOGINS.length, every: 14, first: 8 };

// Something for each day

/** The day of the run on which the player stands, from 0 on. */
const dayOf = (player: Player) =>
  dayNumber(player.game.calendar.run(days.name, player.opened).start, player.game.clock.second()) - 1;

const isToday = (player: Player, day: number) => Number(days.isRunning(player) && dayOf(player) === day);

const days = activityBook(loginDays, {
  name: 'mice',
  runs,
  sort: 1,
  describe: 'mice_days',
  detail: 'mice_days_rules',
  backbanner: 'lantern',
  own: (player) => ({ p1: dayOf(player) }),
  // What the day has left comes on the next one.
  bags: LOGINS.flatMap(([all, vips], day): BagOffer[] => [
    {
      goods: all,
      need: 1,
      isOwed: false,
      progress: (player) => isToday(player, day),
      conditions: [{ value: day }],
    },
    {
      goods: vips,
      need: 1,
      isOwed: false,
      conditions: [{ value: day, p1: LOGIN_VIP }],
      progress: (player) => (role(player).vipGrade >= LOGIN_VIP ? isToday(player, day) : 0),
    },
  ]),
  taken: ({ player, place }) => {
    const own = visits(player);
    own.waits = own.waits.filter((one) => one !== place);
  },
});

/** The last day on which the player was there, and the places of its bags that still wait. */
const visits = slice('mice', () => ({ start: 0, day: 0, waits: [] as number[] }));

/** Who was there and has forgotten the bags of the day gets them by mail. */
function visit(player: Player): void {
  const own = visits(player);
  const { start } = player.game.calendar.run(days.name, player.opened);
  const day = days.isRunning(player) ? dayOf(player) : -1;
  if (own.start === start && own.day === day) return;
  const left = own.waits.filter((place) => place % 2 === 0 || role(player).vipGrade >= LOGIN_VIP);
  sendLeft(
    player,
    left.flatMap((place) => amountsOf(days.bags(player)[place].goods)),
    days.title,
  );
  if (left.length && own.start === start)
    days.change(player, ({ taken }) => {
      for (const place of left) taken[place] = 1;
    });
  // A run that was opened out of turn may have more days than bags.
  const waits = [2 * day, 2 * day + 1].filter((place) => days.bags(player)[place]);
  Object.assign(own, { start, day, waits });
}

// Swaps, and the granary

const { TID_GOODS_1, TID_GOODS_2, IMM_41, IMM_43, IMM_47 } = StaticData;

const swaps = activityBook(miceExchange, {
  name: 'mice_exchange',
  runs,
  sort: 2,
  describe: 'mice_exchange',
  detail: 'mice_exchange_rules',
  backbanner: 'gift',
  bags: [
    { cost: `${TID_GOODS_2},5`, goods: `${IMM_41},2`, times: 10 },
    { cost: `${IMM_41},2`, goods: `${IMM_43},3`, times: 5 },
    { cost: `${TID_GOODS_1},5`, goods: `${IMM_47},2`, times: 10 },
    { cost: `${IMM_47},2`, goods: '500100002,1', times: 3 },
    { cost: `${TID_GOODS_2},30`, goods: '500100003,1', times: 1 },
  ],
});

const granary = activityBook(mouseBless, {
  name: 'mouse_bless',
  runs,
  sort: 3,
  describe: 'mouse_bless',
  detail: 'mouse_bless_rules',
  backbanner: 'gourd',
  counts: [Deed.CHARGE],
  bags: GRAIN.map(([need, goods]) => ({ need, goods })),
});

// Cards

const TURN = 20;

/** The cards of a run are dealt once for each player. */
export function prizeUnder(player: Player, place: number): Amount {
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
  name: 'mice_cards',
  runs: { days: 4, every: 14, first: 15 },
  describe: 'brand_title',
  detail: 'brand_rules',
  backbanner: 'drum',
  own: (player, { act, taken }) => ({
    p1: act.p1 ?? 0,
    p2: TURN,
    p4: Object.keys(taken)
      .map(Number)
      .map((place) => Object.values({ place, ...prizeUnder(player, place) }).join())
      .join('|'),
  }),
  bags: [{ need: Number.MAX_SAFE_INTEGER }],
  // Tasks that nobody has turned in count, too, and the points turn cards by themselves.
  owes: (player) => {
    const { act, taken } = cards.state(player);
    const places = PRIZES.map((_, place) => place).filter((place) => !taken[place]);
    const turns = Math.floor(((act.p1 ?? 0) + keptPoints(player)) / TURN);
    return places.slice(0, turns).map((place) => prizeUnder(player, place));
  },
  claim: ({ player, count }) => {
    const place = count - 1;
    const { act, taken } = cards.state(player);
    if (!cards.isRunning(player)) player.notice('s4');
    else if (place >= CARDS || taken[place]) player.notice('public127');
    else if ((act.p1 ?? 0) < TURN) player.notice('brand_short', TURN);
    else {
      changeHand(player, -TURN, place);
      give(player, prizeUnder(player, place), { show: true });
    }
  },
});

/** The run whose tasks the player has. */
const offered = slice('miceCards', () => ({ start: 0 }));

function changeHand(player: Player, points: number, turned?: number): void {
  cards.change(player, ({ taken, act }) => {
    act.p1 = (act.p1 ?? 0) + points;
    if (turned !== undefined) taken[turned] = 1;
  });
}

/** Finished tasks that nobody has turned in. */
const keptPoints = (player: Player) =>
  keptTasks(player, 'turnBrand').reduce((sum, tid) => sum + Number(taskTemplate(tid)?.p1 ?? 0), 0);

/** Each day has new tasks. Those of the day before count. */
function offer(player: Player): void {
  if (!cards.isRunning(player)) return;
  const { start } = cards.state(player);
  if (offered(player).start === start) changeHand(player, keptPoints(player));
  offered(player).start = start;
  offerTasks(
    player,
    'turnBrand',
    brandTasks.map(({ tid }) => Number(tid)),
  );
  if (speakers.has(player)) advanceTask(player, StaticData.FIRST_CHAT, 1);
}

/** Their clients take the chat for done on every day. */
const speakers = new WeakSet<Player>();

function speak(player: Player): void {
  speakers.add(player);
  advanceTask(player, StaticData.FIRST_CHAT, 1);
}

const { ChatMsgProxy: Chat } = Outgoing;

export default defineWorld({
  activities: [days, swaps, granary, cards],
  deeds: (player, kind) => {
    if (kind !== Deed.CHARGE || !granary.isRunning(player)) return;
    // A higher VIP grade may have opened the second bag of the day.
    days.ask(player);
  },
  login: {
    counters: visit,
    // The run may have begun since the player was last here today.
    tasks: (player) => {
      const isNew = offered(player).start !== cards.state(player).start;
      if (isNew && cards.isRunning(player)) offer(player);
    },
  },
  newDay: (player) => {
    visit(player);
    offer(player);
  },
  claimed: {
    turnBrand: (player, { tid, p1 }) => {
      if (cards.isRunning(player)) changeHand(player, Number(p1));
      tellTasks(player, [tid]);
    },
  },
  joins: {
    [Chat.sendChatMsg]: speak,
    [Chat.sendChatMsg2]: speak,
    [Chat.sendChatMsg3]: speak,
  },
});
