/*
 * Runs the war orders: each entry of `runs` becomes three books, for the levels, the packs and the
 * scores. When `raised` hears of something an order counts, it adds to the first and the last, and
 * the first raise also starts the clock that `offers` reads. The levels' state holds the points in
 * `p1`, whether the paid rows are open in `p2`, and the claimed bits in `p5`. `dueLevels` derives
 * from these what is still to be had, and both `claim` and `owes` go by it, so they agree on what
 * is open.
 */
import { isClaimed } from '#activities/rules/tracks';
import { amountsOf } from '#core/goods/enough';
import { withBits } from '#core/hasBit';
import { DAY_SECONDS } from '#core/time/dayStart';
import { type ActivityBook, activityBook, type Claim as BagClaim } from '#server/core/activityBook';
import { give, payBack } from '#server/core/bag';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { record, whole } from '#server/values';
import { warLevels, warPacks, warScores } from './activities.ts';
import { Claim, levelOf, orders, ROWS, Row } from './orders.ts';
import { LEVELS, PRICE, packs, RAISE, runs, scores, systemOf, WEEKS } from './sample.ts';

/** How long the packs are there after the first step. */
const PACK_DAYS = 2;
const WORD = 32;

/** The bits of the claimed levels, 32 to a word, by their rows. */
type Words = Record<number, number[] | undefined>;

/**
 * A player without any state counts as having no points, closed paid rows and nothing claimed.
 */
const stateOf = (book: ActivityBook, player: Player) => {
  const { p1: exp = 0, p2: isOpen = 0, p5 } = book.state(player).act;
  return { exp, isOpen, words: (p5 ?? {}) as Words };
};

/** The levels that wait for the player. */
function dueLevels(player: Player, book: ActivityBook, system: number) {
  const { exp, isOpen, words } = stateOf(book, player);
  // The free row is looked at for everyone, the others only once `p2` is set. Levels count from 1,
  // so index 0 stands for level 1.
  return ROWS.filter((row) => row === Row.FREE || isOpen).flatMap((row) =>
    Array.from({ length: LEVELS }, (_, index) => ({
      row,
      level: index + 1,
      ...levelOf(system, row, index + 1),
    })).filter(({ need, level }) => need <= exp && !isClaimed(words[row], level)),
  );
}

/**
 * Takes the one level that was asked for, or all that are due for any other type. The request only
 * narrows the due list, so a level that is out of reach or already claimed ends in the notice and
 * changes nothing.
 */
function claim({ player, options }: BagClaim, book: ActivityBook, system: number): void {
  const asked = record(options ?? {});
  const isOne = asked.type === Claim.ONE;
  const due = dueLevels(player, book, system).filter(
    ({ row, level }) => !isOne || (row === whole(asked.row) && level === whole(asked.level)),
  );
  if (!due.length) {
    player.notice('funny2');
    return;
  }
  const { words } = stateOf(book, player);
  // The lists are copied, so the bits set below don't touch the stored state before `change` puts
  // the new ones in place.
  const next: Words = Object.fromEntries(ROWS.map((row) => [row, [...(words[row] ?? [])]]));
  for (const { row, level } of due) {
    const list = next[row]!;
    const word = Math.floor(level / WORD);
    // Words before the one needed are filled with 0, so the list has no holes. Level 33 falls into
    // word 1 as bit 1, and word 0 must be there as well.
    for (let index = 0; index <= word; index++) list[index] ??= 0;
    list[word] = withBits(list[word], [level % WORD]);
  }
  // The bits are stored before the goods are given: from here on `dueLevels` no longer finds these
  // levels.
  book.change(player, ({ act }) => {
    act.p5 = next;
  });
  give(player, due.map(({ goods }) => goods).join('|'), { show: true });
}

/** The records of an order, and what raises bring there. */
const books = runs.map(({ order, food, lot, week, raise = RAISE }) => {
  // Orders take turns by `week`: week 0 begins on day 1, week 2 on day 15, and each comes back
  // after `WEEKS` weeks.
  const window = { days: 7, every: 7 * WEEKS, first: 1 + 7 * week };
  /** What was reached, and perhaps paid for, in the last hours can be claimed on the day after. */
  const claimed = { ...window, shown: 1 };
  // The cast only narrows the type to one known text key; at run time the name carries the real
  // number of the order.
  const common = { place: order, p2: order, backname: `war_order_${order as 1}` as const };
  const system = systemOf(order);
  const levels: ActivityBook = activityBook(warLevels, {
    ...common,
    name: `order${order}`,
    runs: claimed,
    p1: LEVELS,
    p4: system,
    sort: 1,
    describe: 'war_order_levels',
    bags: [{ price: PRICE, conditions: [{ value: PRICE, p2: 0 }] }],
    owes: (player) => dueLevels(player, levels, system).flatMap(({ goods }) => amountsOf(goods)),
    claim: (asked, book) => claim(asked, book, system),
    taken: ({ player }) => {
      // The price is paid back if the order is no longer shown or its rows are already open, since
      // a second purchase would bring nothing.
      if (!levels.isShown(player) || levels.state(player).act.p2) payBack(player, PRICE);
      else
        levels.change(player, ({ act }) => {
          act.p2 = 1;
        });
    },
  });
  const offers: ActivityBook = activityBook(warPacks, {
    ...common,
    name: `orderPacks${order}`,
    runs: window,
    p1: PACK_DAYS * DAY_SECONDS,
    sort: 2,
    describe: 'war_order_packs',
    backbanner: 'purse',
    bags: packs.map(({ title, price, worth, goods, times }) => ({
      price,
      conditions: [{ value: price, p1: worth }],
      goods: goods(food, lot),
      times,
      p4: title,
      // Only the first step brings them, and not for long.
      allowed: (player) => {
        // A missing `p1` means that no step was taken yet, and the packs stay closed.
        const { p1: since = 0 } = offers.state(player).act;
        return since > 0 && player.game.clock.second() < since + PACK_DAYS * DAY_SECONDS;
      },
    })),
  });
  const rewards = activityBook(warScores, {
    ...common,
    name: `orderScores${order}`,
    runs: claimed,
    sort: 3,
    describe: 'war_order_scores',
    backbanner: 'medal',
    bags: scores.map(({ need, goods }) => ({ need, goods, conditions: [{ value: need, p1: need }] })),
  });
  return { order, levels, offers, rewards, raise };
});

export default defineWorld({
  activities: books.flatMap(({ levels, offers, rewards }) => [levels, offers, rewards]),

  raised: (player, master, count) => {
    for (const { order, levels, offers, rewards, raise } of books) {
      // A raise can count for several orders, so the loop goes on. It asks for `isRunning`, not
      // `isShown`: on the extra day for claiming nothing more is earned.
      if (!orders[order].masters.includes(master) || !levels.isRunning(player)) continue;
      levels.earn(player, raise * count);
      // Scores count in units of `RAISE`: an order whose raise is twice that gets 2 points for
      // each count.
      rewards.earn(player, (raise / RAISE) * count);
      // Only the first raise sets the time; later ones must not prolong the packs.
      if (offers.state(player).act.p1) continue;
      offers.change(player, ({ act }) => {
        act.p1 = player.game.clock.second();
      });
    }
  },

  screenData: {
    all_warorder_data: (player) => {
      for (const { rewards } of books) if (rewards.isShown(player)) rewards.change(player, () => {});
    },
  },

  /** The first levels wait, and the packs are there. */
  grown: (player) => {
    for (const { levels, offers, rewards } of books) {
      levels.earn(player, RAISE * 12);
      rewards.earn(player, 12);
      if (offers.isRunning(player))
        offers.change(player, ({ act }) => {
          act.p1 = player.game.clock.second();
        });
    }
  },
});
