import { type Amount, amountsOf } from '#core/goods/enough';
import { Outgoing } from '#core/tables/messages';
import { activityBook } from '#server/core/activityBook';
import { give, pay } from '#server/core/bag';
import { isBossDeed } from '#server/core/deed';
import { joinWorlds } from '#server/core/joinWorlds';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { record, whole } from '#server/values';
import { collection, fortune } from './activities.ts';
import { carpWorld } from './sample/carps.ts';
import { cards, GREAT_LUCK, JOINED, SMALL_LUCK } from './sample/goods.ts';
import { rollOf } from './sample/luck.ts';
import { ask, askAloud, fulfil, search, tellWishes } from './sample/wishes.ts';

/** The cards are collected for three days, and the red bag opens on the fourth. */
const COLLECTING = 3;
const [FIRST, EVERY] = [13, 14];
const runs = { days: COLLECTING + 1, every: EVERY, first: FIRST };

// Cards

const five = cards.map((tid) => ({ tid, count: 1 }));
const [value, p1, p2, p3, p4] = cards;

const cardBook = activityBook(collection, {
  name: 'blessings',
  runs,
  describe: 'blessings_title',
  detail: 'blessings_rules',
  bags: [
    {
      goods: JOINED,
      cost: five,
      conditions: [{ value, p1, p2, p3, p4 }],
      // With the red bag the collecting ends.
      allowed: (player) => !bagBook.isRunning(player),
    },
  ],
  // Whoever has all five when the time is over gets what they bring.
  owes: (player) => (!hasJoined(player) && pay(player, five) ? JOINED : undefined),
});

const hasJoined = (player: Player) => !!cardBook.state(player).taken[0];

const road = slice('blessingCards', () => ({ bosses: 0, day: 0 }));
const BOSSES_A_CARD = 3;

/** One kind of card hides from each player. His family finds it. */
function findCard(player: Player): void {
  const hidden = player.id % cards.length;
  const place = (hidden + 1 + rollOf(player, cards.length - 1)) % cards.length;
  const isRare = rollOf(player, 2 * cards.length) === 0;
  give(player, five[isRare ? hidden : place], { show: true });
}

/** The first boss of a day always leaves one. */
function findCards(player: Player, count: number): void {
  const own = road(player);
  own.bosses += count;
  const finds = Math.floor(own.bosses / BOSSES_A_CARD) + Number(own.day !== player.day);
  Object.assign(own, { day: player.day, bosses: own.bosses % BOSSES_A_CARD });
  for (let find = 0; find < finds; find++) findCard(player);
}

// The big red bag

const luckOf = (player: Player) => (hasJoined(player) ? GREAT_LUCK : SMALL_LUCK);

function prizeOf(player: Player): Amount {
  const prizes = luckOf(player);
  return prizes[rollOf(player, prizes.length)];
}

const bagBook = activityBook(fortune, {
  name: 'red_bag',
  runs: { days: 1, every: EVERY, first: FIRST + COLLECTING, ahead: COLLECTING },
  describe: 'blessings_title',
  detail: 'blessings_rules',
  backbanner: 'envelopes',
  own: (_player, { act }) => ({ p1: act.p3 ?? 0, p2: act.p4 ?? 0 }),
  bags: [{ goods: GREAT_LUCK[0], need: 1, progress: (player) => Number(bagBook.isRunning(player)) }],
  gives: ({ player }) => luckOf(player)[0],
  // Of those who have joined the five, nobody loses his by being away.
  owes: (player) => {
    const { taken, owed } = bagBook.state(player);
    return hasJoined(player) && !taken[0] && !owed?.[0] ? luckOf(player)[0] : undefined;
  },
  claim: ({ player }) => {
    if (!bagBook.isRunning(player)) player.notice('blessings_early');
    else if (bagBook.state(player).taken[0]) player.notice('public127');
    else openBag(player);
  },
});

/** Whoever had all five when the time was over has joined them. */
function joinAtLast(player: Player): void {
  if (hasJoined(player) || !pay(player, five)) return;
  cardBook.change(player, ({ taken }) => {
    taken[0] = 1;
  });
  give(player, amountsOf(JOINED), { show: true });
}

function openBag(player: Player): void {
  joinAtLast(player);
  const prize = prizeOf(player);
  give(player, prize);
  bagBook.change(player, ({ taken, act }) => {
    taken[0] = 1;
    Object.assign(act, { p3: prize.tid, p4: prize.count });
  });
}

/** Which run the wishes of a family belong to. Until the red bag opens there are some. */
const runOf = (player: Player) => cardBook.state(player).start;
const isCollecting = (player: Player) => cardBook.isRunning(player) && !bagBook.isRunning(player);

const { FamilyMsgProxy: Ask, FunnyMsgProxy: AskFunny } = Outgoing;

const searchOn = (player: Player) => {
  if (isCollecting(player)) search(player, runOf(player));
};

const collecting = defineWorld({
  activities: [cardBook, bagBook],
  login: { counters: searchOn },
  newDay: searchOn,
  deeds: (player, kind, count) => {
    if (isBossDeed(kind) && isCollecting(player)) findCards(player, count);
  },
  requests: {
    [Ask.message31035]: (player, card) => {
      if (isCollecting(player)) ask(player, whole(card), runOf(player));
      else player.notice('public035');
    },
    [Ask.message31036]: (player, card) => {
      if (isCollecting(player)) askAloud(player, whole(card));
    },
    [Ask.getFamilyRedBagList]: (player) => tellWishes(player, runOf(player)),
    // The giver is whoever asks.
    [AskFunny.sendGoodsToOther]: (player, _one, _giver, taker, goods) => {
      const [card] = Object.keys(record(goods)).map(Number);
      if (isCollecting(player)) fulfil(player, whole(Number(taker)), whole(card), runOf(player));
      else player.notice('public035');
    },
  },
});

export default defineWorld(joinWorlds(collecting, carpWorld(runs)));
