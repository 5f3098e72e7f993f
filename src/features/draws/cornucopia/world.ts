import { DrawNotice } from '#activities/draws/notices';
import { personOf } from '#core/chat/sample/people';
import { amountsOf } from '#core/goods/enough';
import { seededRandom } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import { DAY_SECONDS } from '#core/time/dayStart';
import { ActivityBook, activityBook } from '#server/core/activityBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { cornucopia, Lot, lottery } from './activities.ts';
import type { Winner } from './CornucopiaMsgProxy.ts';

const { TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_JADE_ID } = Known;
const never = Number.MAX_SAFE_INTEGER;

// The bowl: `act.p1` says that it was bought, `act.p2` on which of its days it is, `act.p3` the day of the purchase.

const PRICE = 30;
const days = [
  `${TID_JADE_ID},300|${TID_GOODS_2},30`,
  `${TID_JADE_ID},200|${ENCHANT_STONE},10`,
  `${TID_JADE_ID},200|${TID_STAR_1},5`,
  `${TID_JADE_ID},300|${EUQIP_EVO},8`,
];

/** What players of a realm have found in it, the newest first. */
const treasures = slice('bowlTreasures', () => ({
  found: [] as { name: string; gid: number; count: number }[],
}));
const FOUND = 12;

const bowl = activityBook(cornucopia, {
  // Whoever buys it on the last day still sees it fill to the end.
  name: 'cornucopia',
  runs: { days: 6, every: 14, first: 8, shown: days.length - 1 },
  sort: 1,
  describe: 'cornucopia',
  backbanner: 'open-treasure-chest',
  p1: PRICE,
  bags: (player) =>
    days.map((goods, index) => ({
      goods,
      conditions: [{ value: index + 1 }],
      bagTitle: `cornucopia_day_${(index + 1) as 1}`,
      // What was bought is the first day, and waits until it is claimed.
      ...(index ? { need: hasCome(player, index) ? 0 : never, isOwed: true } : { price: PRICE, kept: true }),
    })),
  // In the end all of its days have come.
  ripens: true,
  // Paid for twice, or after its time, it brings all of its days at once.
  gives: ({ bag, paid }) => (paid ? days.join('|') : (bag.goods ?? '')),
  taken: ({ player, place, paid }) => {
    if (!paid) {
      const [{ tid: gid, count }] = amountsOf(days[place]).slice(-1);
      const { found } = treasures(player.realm);
      found.unshift({ name: player.name, gid, count });
      found.splice(FOUND);
    }
    if (!paid || !bowl.isShown(player) || bowl.state(player).act.p1) return;
    bowl.change(player, ({ act }) => Object.assign(act, { p1: 1, p2: 1, p3: player.day }));
  },
});

function dayOf(player: Player): number {
  const { p1, p3 = 0 } = bowl.state(player).act;
  return p1 ? 1 + player.day - p3 : 0;
}

/** When the bowl is put away, what is still to come has come, however late it was bought. */
const hasCome = (player: Player, index: number) =>
  dayOf(player) > index || (dayOf(player) > 0 && !bowl.isShown(player));

function begin(player: Player): void {
  const day = dayOf(player);
  if (!day) return;
  bowl.change(player, ({ act }) => {
    act.p2 = day;
  });
}

// The lottery: `act.p4` is the player's number.

const NUMBERS = 1_000_000;
const EVERY = 14;
/** One of so many wins. */
const LUCKY = 5;

const numbers = activityBook(lottery, {
  name: 'lottery',
  runs: { days: 5, every: EVERY, first: 8, shown: 1 },
  sort: 2,
  describe: 'lottery',
  backbanner: 'star-medal',
  bags: (player) => {
    const number = Number(numbers.state(player).act.p4) || 0;
    // Whoever comes back later may find the next lottery.
    const isDrawn = player.game.clock.second() > endOf(player);
    const hasWon = isDrawn && number > 0 && isLucky(number, endOf(player));
    const bag = (value: number, goods: string, isReady: boolean) => ({
      goods,
      conditions: [{ value }],
      need: isReady ? 0 : never,
      isOwed: value !== Lot.NUMBER,
    });
    return [
      bag(Lot.NUMBER, `${TID_GOODS_2},5`, !isDrawn),
      bag(Lot.THANKS, `${TID_GOODS_2},20`, isDrawn && number > 0 && !hasWon),
      bag(Lot.GREAT, `${TID_JADE_ID},588|${TID_STAR_1},5|${ENCHANT_STONE},10`, hasWon),
    ];
  },
  // Who has a number is drawn for, there or not.
  ripens: true,
  taken: ({ player, place }) => {
    if (place) return;
    const end = endOf(player);
    const number = 1 + seededRandom(player.id + end).index(NUMBERS - 1);
    numbers.change(player, ({ act }) => {
      act.p4 = number;
    });
    const { taken } = lots(player.realm);
    lots(player.realm).taken = [
      ...taken.filter((lot) => lot.end >= lastEnd(end)),
      { end, uid: player.id, number },
    ];
  },
});

/** The numbers that players of a realm have taken, in this run and the last one. */
const lots = slice('lots', () => ({ taken: [] as { end: number; uid: number; number: number }[] }));
const lastEnd = (end: number) => end - EVERY * DAY_SECONDS;

const endOf = (player: Player) => numbers.state(player).end;
const luckyDigit = (end: number) => seededRandom(end).index(LUCKY);
const isLucky = (number: number, end: number) => number % LUCKY === luckyDigit(end);

/** Whoever has won in the last draw. */
function tellWinners(player: Player): void {
  const end = numbers.isRunning(player) ? lastEnd(endOf(player)) : endOf(player);
  const winners = lots(player.realm).taken.flatMap((lot): Winner[] => {
    const person = lot.end === end && isLucky(lot.number, end) && personOf(player, lot.uid);
    return person ? [{ ...person.card, name: person.name, score: lot.number }] : [];
  });
  player.send(Incoming.FunnyMsgProxy.lotteryRecord, {
    oneList: winners.slice(0, 1),
    twoList: winners.slice(1),
  });
}

/** What players have taken out of the bowl. */
function tellRecords(player: Player): void {
  const msgList = treasures(player.realm).found.map((one) => ({ text: String(DrawNotice.OTHERS), ...one }));
  player.send(Incoming.FunnyMsgProxy.godWealthRecord, { opType: 1, msgList });
}

export default defineWorld({
  activities: [bowl, numbers],
  newDay: begin,
  login: { counters: begin },
  requests: {
    [Outgoing.FunnyMsgProxy.sendCornucopia]: (player, bag) => {
      const { book, place = 0 } = ActivityBook.of([bowl], whole(bag)) ?? {};
      if (book) book.claim(player, place);
      else player.notice('public035');
    },
    [Outgoing.FunnyMsgProxy.sendGodWealthRecord]: tellRecords,
    [Outgoing.FunnyMsgProxy.sendLotteryRecord]: tellWinners,
  },
});
