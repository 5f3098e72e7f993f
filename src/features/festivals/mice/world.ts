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
import { advanceTask, keptTasks, offerTasks, taskTemplate, tellTasks } from '#server/core/taskBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { Unfetched } from '../../packs/core/sample.ts';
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
  bags: LOGINS.flatMap(([all, vips], day): BagOffer[] => [
    { goods: all, need: 1, progress: (player) => isToday(player, day), conditions: [{ value: day }] },
    {
      goods: vips,
      need: 1,
      conditions: [{ value: day, p1: LOGIN_VIP }],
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
  Object.assign(own, { start, day, isOpen: day >= 0 });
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
    { cost: `${IMM_41},6`, goods: `${IMM_43},3`, times: 5 },
    { cost: `${TID_GOODS_1},5`, goods: `${IMM_47},2`, times: 10 },
    { cost: `${IMM_47},8`, goods: '500100002,1', times: 3 },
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
function prizeUnder(player: Player, place: number, start = cards.state(player).start): Amount {
  const rolls = seededRandom(player.id + start);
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

/** How a run stood when it last changed. */
const hands = slice('miceCards', () => ({ start: 0, end: 0, points: 0, open: [] as number[] }));

function changeHand(player: Player, points: number, turned?: number): void {
  cards.change(player, ({ taken, act }) => {
    act.p1 = (act.p1 ?? 0) + points;
    if (turned !== undefined) taken[turned] = 1;
  });
  const { act, taken } = cards.state(player);
  const { start, end } = player.game.calendar.run(cards.name, player.opened);
  Object.assign(hands(player), { start, end, points: act.p1 ?? 0, open: Object.keys(taken).map(Number) });
}

/** Finished tasks that nobody has turned in. */
const keptPoints = (player: Player) =>
  keptTasks(player, 'turnBrand').reduce((sum, tid) => sum + Number(taskTemplate(tid)?.p1 ?? 0), 0);

/** Each day has new tasks. Those of the day before count, and at the end the points turn cards by themselves. */
function offer(player: Player): void {
  const { start, end, points, open } = hands(player);
  const kept = end ? keptPoints(player) : 0;
  const isOver = end > 0 && end < player.game.clock.second();
  if (isOver) {
    const goods = PRIZES.map((_, place) => place)
      .filter((place) => !open.includes(place))
      .slice(0, Math.floor((points + kept) / TURN))
      .map((place) => prizeUnder(player, place, start));
    Object.assign(hands(player), { end: 0 });
    if (goods.length) sendMail(player, { ...Unfetched, goods });
  }
  if (!cards.isRunning(player)) return;
  changeHand(player, isOver ? 0 : kept);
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
      const isNew = hands(player).start !== cards.state(player).start;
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
