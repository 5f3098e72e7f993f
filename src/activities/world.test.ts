/*
 * Tests the activities in a started game that has both the server's side and the client's. Deeds,
 * goods and orders are given to the server directly, claims go out through `FunnyMsgProxy`, and
 * the results are read from `App.funny` or from the player's bag. Answers take game time, so a
 * test lets some pass before it looks. Each test begins with a new game on day 2.
 */
import { beforeEach, expect, it } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { DAY_SECONDS } from '#core/time/dayStart';
import { activityBook, booksOf } from '#server/core/activityBook';
import { give, held } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { makeOrder, payOut } from '#server/platform/orders';
import { startGame, type TestGame } from '#test/startGame';
import { FunnyMsgProxy } from './FunnyMsgProxy.ts';

// The festivals of the hall: the first one lasts four days, and a day more for what was reached.
const POINTS = StaticData.TIPS_GOODS_102401601;
const [GOALS, EXCHANGE, GIFT] = [10002, 10003, 31003];

let game: TestGame;
beforeEach(async () => {
  game = await startGame({ startAs: { day: 2 } });
});

/**
 * Looks the activity up at each call, since it can be gone after some days. The `!` only quiets
 * the type: one test expects undefined.
 */
const festival = (type = GOALS) => App.funny.getFunnyP3Type(1, type)!;
const points = () => held(game.player, POINTS);
/** The answers come on their own time. */
const answers = () => game.advance(100);
/**
 * Moves the calendar first, then lets half a second run so that the new day can be told to the
 * client.
 */
const pass = async (days: number) => {
  game.world.game.moveBy(days * DAY_SECONDS * 1000);
  await game.advance(500);
};
/**
 * Sends all claims before it waits, so two for the same bag are under way together.
 */
const claim = async (...bags: number[]) => {
  for (const bag of bags) FunnyMsgProxy.sendReceiveReward(bag);
  await answers();
};

it('counts deeds, and pays what they reach once', async () => {
  const { bagList } = festival();
  deed(game.player, Deed.BOSS, 2);
  await claim(bagList[0].id);
  await game.advance(3000);
  // Two bosses are counted but don't reach the first goal, and the claim sent too early has paid
  // nothing.
  expect([bagList[0].status, bagList[0].haveFinish, points()]).toEqual([0, 2, 0]);
  // The boss of a chapter is a boss like all others.
  deed(game.player, Deed.CHAPTER_BOSS);
  await answers();
  // The third kill makes the first bag claimable, status 1, while the second needs more.
  expect([bagList[0].status, bagList[1].status, festival().hasReceiveBag]).toEqual([1, 0, true]);
  await claim(bagList[0].id, bagList[0].id);
  // Status 2 is a bag that has been claimed. The second claim added nothing, or there would be 40
  // points.
  expect([bagList[0].status, points()]).toEqual([2, 20]);

  game = await startGame({ reload: game });
  // Status and count, 2 + 1 = 3 bosses, outlast a reload.
  expect([festival().bagList[0].status, festival().actData.p1]).toEqual([2, 3]);
});

it.each([
  [0, false],
  [8, true],
])('gives a role with VIP %i that starts further on no recharge that it never made', (vip, hasPaid) => {
  const { player } = game;
  const other = player.game.createRole(1, 'Further', 1, { day: 12, chapter: 60, vip });
  // Compared as text, the list matches only where recharging is the one deed that a book counts.
  const counters = booksOf(player.game).filter(({ options }) => `${options.counts}` === `${Deed.CHARGE}`);
  expect(counters.some((book) => (book.state(other).act.p1 ?? 0) > 0)).toBe(hasPaid);
});

it('lets what was reached be claimed for a day, and nothing more be earned', async () => {
  deed(game.player, Deed.BOSS, 3);
  // Day 2 + 3 is day 5: the four days are over and the extra day runs. The 20 bosses after this
  // must not count.
  await pass(3);
  deed(game.player, Deed.BOSS, 20);
  await answers();
  const { bagList, isExist, isExpired } = festival();
  expect([isExist, isExpired, bagList[0].status, bagList[1].status]).toEqual([true, true, 1, 0]);
  await claim(bagList[0].id);
  expect(points()).toBe(20);
  // On day 6 the extra day is over too, and a claim pays nothing more.
  await pass(1);
  expect(festival()).toBeUndefined();
  await claim(bagList[1].id);
  expect(points()).toBe(20);
  // A week later it begins anew.
  await pass(2);
  expect([festival().actData.p1 ?? 0, festival().bagList[0].status]).toEqual([0, 0]);
});

it('exchanges as often as the bag allows and the player can pay', async () => {
  give(game.player, `${POINTS},70`);
  await answers();
  const [first] = festival(EXCHANGE).bagList;
  expect([first.status, first.haveFinish]).toEqual([1, 3]);
  // One exchange costs 20 of the 70 points. Four at once are refused as a whole, two leave 30, one
  // more leaves 10, and the last is refused.
  for (const count of [4, 2, 1, 1]) FunnyMsgProxy.sendReceiveReward(first.id, count);
  await answers();
  expect([points(), first.haveGet, first.status]).toEqual([10, 3, 0]);
});

it('sells once for each payment, also when the activity has ended meanwhile', async () => {
  const [bag] = App.funny.getFunnyListType(GIFT)[0].bagList;
  const jade = held(game.player, StaticData.TID_JADE_ID);
  const order = (cents: number) =>
    makeOrder(game.player, 5, bag.id, cents) as { cp_orderno: string } | undefined;
  // An order with a price other than the bag's is not made.
  expect(order(1)).toBeUndefined();
  const paid = order(1200)!;
  await pass(4);
  expect(order(1200)).toBeUndefined();
  // The order is paid out twice and after the end of the activity, yet brings its 360 just once.
  for (let answer = 0; answer < 2; answer++) payOut(game.world.game, paid.cp_orderno);
  expect(held(game.player, StaticData.TID_JADE_ID)).toBe(jade + 360);
});

it('refuses a second activity whose bags would be taken for those of the first', () => {
  const row = { type: 39_999 };
  activityBook(row, { name: 'one', bags: [] });
  activityBook(row, { name: 'beside', place: 1, bags: [] });
  // The book `beside` has a place of its own and fits in; `other` would share that of `one`.
  expect(() => activityBook(row, { name: 'other', bags: [] })).toThrow('one needs another place');
});

it('asks for what a bag needs as often as it is taken', () => {
  const { player } = game;
  const book = activityBook(
    { type: 39_998 },
    { name: 'twice', bags: [{ need: 3, times: 2, goods: `${POINTS},1` }] },
  );
  // This book is made after the game has started, so its window is put into the calendar by hand.
  player.game.calendar.add(book.name, book.window);
  // Two claims need 2 * 3 = 6. With 5 earned, both are refused together rather than one being
  // paid; the sixth makes up the sum.
  book.earn(player, 5);
  book.claim(player, 0, 2);
  expect(points()).toBe(0);
  book.earn(player, 1);
  book.claim(player, 0, 2);
  expect(points()).toBe(2);
});
