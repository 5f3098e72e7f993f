/*
 * Checks on a real `GameServer` what becomes of rewards that players reached in activities but did
 * not fetch. The helpers reach everything, claim part of it and work out what still waits; the
 * tests then end the runs and compare that with the letters titled `LEFT.title`. Time is faked,
 * and servers are stopped and started again on one data file to pass a month. The last test
 * follows the state that a book carries into its next run.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { isDeepStrictEqual } from 'node:util';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type Amount, amountsOf } from '#core/goods/enough';
import { DAY_SECONDS } from '#core/time/dayStart';
import { type ActivityBook, booksOf, endRuns } from '#server/core/activityBook';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import { BagStatus } from './records.ts';
import { LEFT } from './sample.ts';

const MONTH = 40;

// Fakes the date and the timers named here, and nothing else. The fixed noon keeps day boundaries
// away from the start of a test.
beforeEach(() => {
  const toFake = ['Date', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] as const;
  vi.useFakeTimers({ now: new Date('2027-03-01T12:00:00+08:00'), toFake: [...toFake] });
});
afterEach(() => {
  vi.useRealTimers();
});

const enter = ({ players, connect }: GameServer, player: Player) =>
  connect.call(player.game, players.issueKey(player), { send: () => {}, close: () => {} });

/**
 * Orders goods by `tid`, so that comparisons don't depend on the order in which letters or bags
 * list them.
 */
const sorted = (goods: Amount[]) => amountsOf(goods).sort((one, other) => one.tid - other.tid);

/** What comes as left behind while something happens, by letters. */
function lettersOf(player: Player, happens: () => void): Amount[][] {
  // New letters are those beyond the old length, which relies on letters being added at the end.
  // The book is read again afterwards instead of trusting the first array.
  const { mails } = mailBook(player);
  const before = mails.length;
  happens();
  return mailBook(player)
    .mails.slice(before)
    .filter(({ title }) => title === LEFT.title)
    .map(({ goods }) => goods);
}

/** Buys what there is to buy, and does everything that anybody counts. */
function reachAll(player: Player, books: readonly ActivityBook[]): void {
  // Buying comes before the deeds and points below. A bag without a price, or one whose book isn't
  // running for this player, is passed over.
  for (const book of books)
    for (const [place, bag] of book.bags(player).entries())
      if (bag.price && book.isRunning(player)) book.take({ player, bag, place, count: 1, paid: true });
  for (const kind of Object.values(Deed)) deed(player, kind, 2000);
  for (const book of books) book.earn(player, 2000);
}

/** Fetches every other bag that waits. Those that ask for a choice first stay. */
function claimHalf(player: Player, book: ActivityBook): void {
  if (!book.isShown(player)) return;
  const { bagList = [] } = book.record(player);
  const waiting = bagList.flatMap(({ status }, place) => (status === BagStatus.CLAIMABLE ? [place] : []));
  // Takes the second, fourth and so on of the waiting places: of 0, 2, 3 and 5 it claims 2 and 5.
  // A bag that waits alone is left, so each book with waiting bags keeps at least one for the end.
  for (const place of waiting.filter((_, index) => index % 2))
    player.game.turns.run('a claim', () => book.claim(player, place, 1, {}));
}

/** The bags that the client shows as reached. Those of the day, and of an hour, are not kept for the end. */
function waitingIn(player: Player, book: ActivityBook): Amount[] {
  // `offers` and `bagList` are matched by place, so both must list the bags in the same order.
  const offers = book.bags(player);
  const { bagList = [] } = book.isShown(player) ? book.record(player) : {};
  return bagList.flatMap(({ status }, place) => {
    const bag = offers[place];
    // A `kept` bag counts at once. Otherwise `isOwed` decides where it is set, even when it is
    // false, and `need` only where it is missing; a bag without `allowed` is open to everybody.
    const isReached = bag.kept || ((bag.isOwed ?? bag.need) && (bag.allowed?.(player) ?? true));
    if (status !== BagStatus.CLAIMABLE || !isReached) return [];
    return amountsOf(book.options.gives?.({ player, bag, place, count: 1 }) ?? bag.goods);
  });
}

it('takes along what an older record says of events, and owes what was reached there', () => {
  const game = new GameServer();
  const player = game.createRole(1, 'Wanderer', 1, { chapter: 20 });
  enter(game, player);
  // Only books that count and have no special ways of owing or giving, so that what is owed can be
  // foretold from the bags.
  const isPlain = ({ options: { counts, owes, ripens, gives } }: ActivityBook) =>
    counts && !owes && !ripens && !gives;
  const book = booksOf(game).find(
    (one) => isPlain(one) && one.isRunning(player) && one.bags(player)[0]?.need && one.bags(player)[0].goods,
  )!;
  const earn = (points: number) => game.turns.run('a deed', () => book.earn(player, points));
  // Earns exactly what the first bag needs, so that the run owes something before its record is
  // rewritten.
  earn(book.bags(player)[0].need!);
  const { [`activity_${book.id}`]: run, ...others } = JSON.parse(player.text).slices;
  // Puts the run back in the older shape, under `activities.runs` by the book's id, instead of in
  // a slice of its own.
  player.restore({ ...others, activities: { runs: { [book.id]: run } } });

  expect(book.state(player)).toEqual(run);
  earn(1);
  // The next point is added to the restored count, so the old state is really used and not begun
  // anew.
  expect(book.state(player).act.p1).toBe(run.act.p1 + 1);
  // The same run again, but with an end long past: the next deed has to close it and send what it
  // owed.
  player.restore({ ...others, activities: { runs: { [book.id]: { ...run, start: 1, end: 2 } } } });
  const letters = lettersOf(player, () => earn(1));
  expect(letters).not.toEqual([]);
  expect(sorted(letters.flat())).toEqual(sorted(Object.values<Amount[]>(run.owed).flat()));
  expect(JSON.parse(player.text).slices.activities).toBeUndefined();
  game.stop();
});

it('sends whatever was reached in any event and not fetched, and nothing else, once, to whoever comes back after a month', () => {
  const dataFile = join(mkdtempSync(join(tmpdir(), 'world-')), 'world.jsonl');
  let game = new GameServer({ dataFile });
  let player = game.createRole(1, 'Wanderer', 1, { day: 30, chapter: 300, vip: 10, goods: 'all' });
  game.calendar.openDays(player.opened);
  enter(game, player);
  const books = booksOf(game);
  reachAll(player, books);
  for (const book of books) claimHalf(player, book);
  const waiting = books.map((book) => waitingIn(player, book));
  // Without this, the comparisons below would also pass if hardly anything had been reached.
  expect(waiting.filter(({ length }) => length).length).toBeGreaterThan(60);
  game.stop();

  // Starts again from the same file, 40 days on, and looks the player up anew, as the old object
  // belongs to the stopped server.
  game = new GameServer({ dataFile, daysAhead: MONTH });
  player = game.players.get(player.id)!;
  // Ends the runs book by book, so that each batch of letters can be laid to its own book.
  const sent = books.map((book) => lettersOf(player, () => endRuns(player, [book])));
  const lost = books.flatMap(({ name }, index) => {
    const came = amountsOf(sent[index].flat());
    // Lists goods that came in too small a number or not at all: 5 waiting and 3 sent is a lack, 5
    // waiting and 8 sent is not. Surplus is looked for below.
    const lacks = amountsOf(waiting[index]).filter(
      ({ tid, count }) => (came.find((one) => one.tid === tid)?.count ?? 0) < count,
    );
    return lacks.length ? [[name, lacks]] : [];
  });
  expect(lost).toEqual([]);
  // Some owe more than their bags, or go on when nobody looks.
  const plain = books.filter(({ options: { owes, ripens } }) => !owes && !ripens);
  // Here the goods must match exactly, which also finds what was sent though it had been claimed
  // before.
  const doubled = plain.filter((book) => {
    const place = books.indexOf(book);
    return !isDeepStrictEqual(sorted(sent[place].flat()), sorted(waiting[place]));
  });
  expect(doubled.map(({ name }) => name)).toEqual([]);

  const others = lettersOf(player, () => enter(game, player));
  // So many of a single kind may come from two events.
  const known = sent.flat().filter(({ length }) => length > 1);
  // Entering may bring further letters, but none with the same goods as one already sent.
  expect(others.filter((goods) => known.some((one) => isDeepStrictEqual(one, goods)))).toEqual([]);
  game.stop();
  game = new GameServer({ dataFile });
  player = game.players.get(player.id)!;
  // After another start from the file, entering brings nothing more: what was sent is remembered
  // there.
  expect(lettersOf(player, () => enter(game, player))).toEqual([]);
  game.stop();
});

// Each row has the book's name, `act` before the month and `act` after it. In "abyss", `p4` goes
// from 230 to 30 and `p2` is dropped, while `p1` stays 2 with `p3` at 0 but becomes 1 with `p3` at
// 1. In "dragon", 7 is kept and 8 starts over at 0.
it.each([
  ['fairies', { p1: 50 }, { p1: 50 }],
  ['abyss', { p1: 2, p2: 1, p3: 0, p4: 230 }, { p1: 2, p3: 0, p4: 30 }],
  ['abyss', { p1: 2, p2: 1, p3: 1, p4: 230 }, { p1: 1, p3: 0, p4: 30 }],
  ['dragon', { p2: 7 }, { p2: 7 }],
  ['dragon', { p2: 8 }, { p2: 0 }],
])('lets players go on in the next run of "%s" where they have paid for the way: %j', (name, act, kept) => {
  const game = new GameServer();
  const player = game.createRole(1, 'Wanderer', 1, { day: 30, chapter: 60 });
  game.calendar.openDays(player.opened);
  enter(game, player);
  const book = booksOf(game).find((one) => one.name === name && one.options.keeps)!;
  // Writes `act` straight into the state, so the case doesn't depend on the luck of draws.
  game.turns.run('some draws', () => book.change(player, (state) => Object.assign(state, { act })));
  game.left(player);
  // `moveBy` is given milliseconds, hence the factor 1000. The player leaves before and enters
  // after, so the change of runs is met on coming back.
  game.moveBy(MONTH * DAY_SECONDS * 1000);
  enter(game, player);
  expect(book.state(player).act).toEqual(kept);
  game.stop();
});
