/*
 * Runs two draws that recharging pays for: a wheel of twelve prizes, and three trays of twelve
 * that follow one another. A recharge raises the totals in the activity records, a request checks
 * that a draw is open before a draw book makes it, and `taken` writes the result back to the
 * record that `prizes` reads for the next draw. The activity books and draw books refer to each
 * other only inside callbacks, so it does no harm that some are declared later. `owes` settles the
 * draws that were paid for and not made.
 */
import { amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import { type ActivityBook, activityBook } from '#server/core/activityBook';
import { Deed } from '#server/core/deed';
import { type DrawBook, drawBook, type Prize } from '#server/core/drawBook';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { bakery, zodiac } from './activities.ts';
import { chancesFor } from './tiers.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;

const runs = { days: 6, every: 14, first: 8 };
const SLOTS = 12;
const OVER = 's4';
const NO_DRAWS = 'onetwelfth_2';

/** Twelve kinds of goods, so much more of each; the first two are grand. */
const tray = (worth: number): Prize[] => [
  { goods: `${TID_STAR_1},${5 * worth}`, weight: 1, great: true },
  { goods: `${EUQIP_EVO},${4 * worth}`, weight: 1, great: true },
  { goods: `${TID_GOODS_2},${20 * worth}`, weight: 12 },
  { goods: `${TID_JADE_ID},${30 * worth}`, weight: 8 },
  { goods: `${TID_GOLD_ID},${12_000 * worth}`, weight: 12 },
  { goods: `${Known.IMM_41},${2 * worth}`, weight: 10 },
  { goods: `${ENCHANT_STONE},${2 * worth}`, weight: 6 },
  { goods: `${TID_GOODS_1},${10 * worth}`, weight: 12 },
  { goods: `${Known.IMM_43},${2 * worth}`, weight: 10 },
  { goods: `${Known.TID_FASHION_ID},${4 * worth}`, weight: 10 },
  { goods: `${Known.IMM_47},${2 * worth}`, weight: 10 },
  { goods: `${Known.TID_MOUNT},${4 * worth}`, weight: 10 },
];

/**
 * These bags only list the prizes, which come from draws. The need is too large to be met by
 * progress, and `claim` answers with a notice and gives nothing.
 */
const unclaimed = { need: Number.MAX_SAFE_INTEGER };
const claim = ({ player }: { player: Player }) => player.notice(OVER);

// The twelve years. `act.p1` is what was recharged, `act.p5` the goods won so far.

const EACH = 30;
const presents = tray(1);
/**
 * The wheel remembers its wins by this id, so the twelve kinds must keep different ids: winning
 * one of two that shared an id would strike out both.
 */
const tidOf = (place: number) => amountsOf(presents[place].goods)[0].tid;

const zodiacBook: ActivityBook = activityBook(zodiac, {
  name: 'zodiac',
  runs,
  sort: 3,
  backbanner: 'calendar',
  describe: 'plenty_zodiac',
  // Having recharged 90 opens 1 + 3 = 4 draws. With none made 3 are owed, as the free one lapses;
  // with two made 2 are owed.
  owes: (player) => years.unmade(player, unmade(1 + yearsFor(player), presentsOf(player).length)),
  claim,
  bags: presents.map(({ goods }) => ({ goods, ...unclaimed })),
});

/** Draws that were paid for and not made. The first one of all is a present. */
const unmade = (opened: number, made: number) => Math.max(0, opened - Math.max(made, 1));

/**
 * Full steps of 30 only: 89 gives 2. The free draw isn't counted here.
 */
const yearsFor = (player: Player) => Math.floor((zodiacBook.state(player).act.p1 ?? 0) / EACH);
const presentsOf = (player: Player) => (zodiacBook.state(player).act.p5 as number[] | undefined) ?? [];

/**
 * Reads the record anew, so it has to run after a change and not before it. With 100 recharged and
 * 2 prizes won, `CanGetAward` is min(1 + 3, 12) - 2 = 2.
 */
function tellZodiac(player: Player): void {
  const won = presentsOf(player);
  const totalMoney = zodiacBook.state(player).act.p1 ?? 0;
  player.send(Incoming.FunnyMsgProxy.oneTwelfth, {
    totalMoney,
    p2: EACH,
    Count: won.length,
    Award: won.at(-1) ?? 0,
    CanGetAward: Math.min(1 + Math.floor(totalMoney / EACH), SLOTS) - won.length,
    ChangeMap: Object.fromEntries(won.map((tid) => [tid, 1])),
  });
}

const years: DrawBook = drawBook({
  name: 'zodiac',
  // A prize has one piece left until its id is among the goods won, so nothing on the wheel comes
  // twice.
  prizes: (player) =>
    presents.map((prize, place) => ({ ...prize, left: Number(!presentsOf(player).includes(tidOf(place))) })),
  price: () => undefined,
  taken: (player, places) =>
    zodiacBook.change(player, ({ act }) => {
      act.p5 = [...presentsOf(player), ...places.map(tidOf)];
    }),
  won: tellZodiac,
});

// The bakery: its `actData` says all that its page needs.

const PRICES = [10, 30, 60];
/**
 * The worth grows with the tray: 12,000 of `TID_GOLD_ID` in the first, 24,000 in the second,
 * 36,000 in the third.
 */
const trays = PRICES.map((_, index) => tray(1 + index));

const bakeryBook: ActivityBook = activityBook(bakery, {
  name: 'bakery',
  runs,
  sort: 4,
  backbanner: 'mooncake',
  describe: 'plenty_bakery',
  // Spreads the owed draws over the current tray and those after it. With `p1` 20, `p2` 5 and `p3`
  // 1 there are 15: the first tray takes the 7 places it has left, the second takes the other 8
  // and the third none.
  owes: (player) => {
    const { p1 = 0, p2 = 0, p3 = 1 } = bakeryBook.state(player).act;
    let draws = unmade(p1, p2);
    return trays.slice(p3 - 1).flatMap((prizes, ahead) => {
      const here = Math.min(draws, SLOTS - (ahead ? 0 : p2 % SLOTS));
      draws -= here;
      // The book's own `prizes` knows only the tray that the player is at, so later trays bring a
      // full list of their own.
      return oven.unmade(player, here, ahead ? prizes.map((prize) => ({ ...prize, left: 1 })) : undefined);
    });
  },
  claim,
  p4: PRICES.join(),
  bags: trays.flatMap((prizes, tier) =>
    prizes.map(({ goods, great }) => ({
      goods,
      ...unclaimed,
      conditions: [{ value: 0, p1: tier + 1, p2: Number(!!great) }],
    })),
  ),
});

/** The tray that the player is at, and the places of what was won there. */
function trayOf(player: Player) {
  // `bagList` holds the trays one after another, in the order in which `bags` lists them. At tray
  // 2 the slice covers entries 12 to 23. `won` holds bag ids from all trays.
  const { p3 = 1, p5 } = bakeryBook.state(player).act;
  const first = (p3 - 1) * SLOTS;
  const ids = bakeryBook.record(player).bagList.slice(first, first + SLOTS);
  const won = (p5 as number[] | undefined) ?? [];
  return { prizes: trays[p3 - 1], ids: ids.map(({ id }) => id), won };
}

const oven: DrawBook = drawBook({
  name: 'bakery',
  prizes: (player) => {
    const { prizes, ids, won } = trayOf(player);
    return prizes.map((prize, place) => ({ ...prize, left: Number(!won.includes(ids[place])) }));
  },
  price: () => undefined,
  taken: (player, places) => {
    const { ids, won } = trayOf(player);
    bakeryBook.change(player, ({ act }) => {
      const all = [...won, ...places.map((place) => ids[place])];
      // The twelfth win moves the player on to tray 2. After all 36 the sum would give 4, so it is
      // held at the last tray.
      const p3 = Math.min(1 + Math.floor(all.length / SLOTS), PRICES.length);
      Object.assign(act, { p2: all.length, p3, p5: all });
    });
  },
  // The change has told the client.
  won: () => {},
});

/** The first draw is a present. */
const earned = (money: number) => Math.min(1 + chancesFor(money, PRICES, SLOTS), SLOTS * PRICES.length);

/**
 * Runs at a log-in and on a new day, so the bakery record is filled only while it has no tray yet.
 * Without that check progress would be wiped each time.
 */
function begin(player: Player): void {
  if (zodiacBook.isShown(player)) tellZodiac(player);
  if (bakeryBook.isShown(player) && bakeryBook.state(player).act.p3 === undefined)
    bakeryBook.change(player, ({ act }) =>
      Object.assign(act, { p1: earned(0), p2: 0, p3: 1, p4: 0, p5: [] }),
    );
}

export default defineWorld({
  activities: [zodiacBook, bakeryBook],
  newDay: begin,
  login: { counters: begin },
  deeds: (player, kind, count) => {
    if (kind !== Deed.CHARGE) return;
    if (zodiacBook.isRunning(player)) {
      zodiacBook.change(player, ({ act }) => {
        act.p1 = (act.p1 ?? 0) + count;
      });
      tellZodiac(player);
    }
    if (bakeryBook.isRunning(player))
      bakeryBook.change(player, ({ act }) => {
        act.p4 = (Number(act.p4) || 0) + count;
        // Counted afresh from the whole sum, not added up, so that small recharges together still
        // reach a price.
        act.p1 = earned(act.p4);
      });
  },
  requests: {
    [Outgoing.FunnyMsgProxy.sendOnetwelfth]: (player) => {
      if (!zodiacBook.isRunning(player)) player.notice(OVER);
      else if (presentsOf(player).length > yearsFor(player)) player.notice(NO_DRAWS);
      else years.draw(player);
    },
    [Outgoing.FunnyMsgProxy.sendCumulativeRecharge]: (player) => {
      const { p1 = 0, p2 = 0 } = bakeryBook.state(player).act;
      if (!bakeryBook.isRunning(player)) player.notice(OVER);
      else if (p1 <= p2) player.notice(NO_DRAWS);
      else oven.draw(player);
    },
  },
});
