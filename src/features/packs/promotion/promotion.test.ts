/*
 * Plays the promotions in a running game, where server books, messages and views work together,
 * and checks statuses, goods and mail. The tests share one game until the last one starts its own,
 * so recharges, spent jade and claimed steps carry over and the order of the tests matters. In the
 * lists of statuses 0 is not open, 1 can be claimed and 2 is taken.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { LEFT } from '#activities/sample';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { List } from '#engine';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { endRuns } from '#server/core/activityBook';
import { give, held, pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { makeOrder, payOut } from '#server/platform/orders';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import { getSevenDayVo, SevenDayKey, sevenDayLadder, sevenDays, useRebate } from './activities.ts';
import world from './world.ts';

const { TID_JADE_ID: JADE, TID_GOODS_21: VOUCHER } = StaticData;

let game: TestGame;
beforeAll(async () => {
  // Day 30 lies in several runs at once: the chapter ladder begins again (2 + 28), the rebates
  // have their last day (27 to 30), and the boxes (from 30) and vouchers (from 29) are open.
  game = await startGame({ startAs: { day: 30, chapter: 60 } });
});
beforeEach(() => {
  game.sent.length = 0;
});

const ladder = () => getSevenDayVo(SevenDayKey.CHAPTER)[0];
/**
 * The jade is given first so that the payment is covered; it is the payment that counts as spent.
 */
const spend = async (count: number) => {
  give(game.player, { tid: JADE, count });
  pay(game.player, { tid: JADE, count });
  await game.advance(4000);
};

it('adds a little gift to the first recharge alone', async () => {
  const stones = () => held(game.player, StaticData.ENCHANT_STONE);
  const before = stones();
  // Two recharges in one run: the first marks the run as thanked, so the second adds to the
  // rebates but brings no further stone.
  for (let time = 0; time < 2; time++) deed(game.player, Deed.CHARGE, 6);
  await game.advance(4000);
  expect(stones() - before).toBe(1);
  // Both rebates count the full sum, 6 + 6 = 12, and do not share it.
  expect(App.funny.rebateList.map(({ actData }) => actData.p1)).toEqual([12, 12]);
});

it('has a free line of steps, and a paid one that opens all that was reached', async () => {
  // Place 0 is the price of the paid line; after it come the steps in pairs, free before paid,
  // which makes 1 + 2 * 7 = 15.
  const open = () => ladder().bagList.map(({ status }) => status);
  // Four chapters on: the first two of seven steps.
  expect(open()).toEqual([0, 1, 0, 1, 0, ...Array(10).fill(0)]);
  await game.open('SevenDaysImmFrame', SevenDayKey.CHAPTER);
  // One press takes both free steps that were reached.
  await game.press('onyKeyBtn');
  expect(open().slice(0, 5)).toEqual([0, 2, 0, 2, 0]);
  const [offer] = ladder().bagList;
  const order = makeOrder(game.player, ChargeSubject.BAG, offer.id, 3000) as { cp_orderno: string };
  // Payment alone moves the paid steps at places 2 and 4 from 0 to 1, with no further chapter.
  payOut(game.world.game, order.cp_orderno);
  await game.advance(500);
  expect(open().slice(0, 5)).toEqual([2, 2, 1, 2, 1]);
});

it('returns the price as jade to whoever pays for the paid line twice', () => {
  const before = held(game.player, JADE);
  const book = world.activities!.find(({ id }) => id === ladder().id)!;
  // The test before has paid already, so this payment finds the line open and its price of 30
  // comes back as 300 jade.
  book.take({ player: game.player, bag: book.bags(game.player)[0], place: 0, count: 1, paid: true });
  expect(held(game.player, JADE) - before).toBe(300);
});

it('shows the little gift only to those who can still have it', async () => {
  await game.open('RebateFrame');
  // 12 were recharged above.
  expect(game.part('giftBtn')).toBeUndefined();
  // This sets back what the client holds; the mail test below still finds the full sum on the
  // server.
  for (const record of App.funny.rebateList) record.actData.p1 = 0;
  DispatcherManager.dispatch(GEvent.FUNNY_USER_UPDATE);
  expect(game.part('giftBtn')).toBeDefined();
});

it('opens boxes by the jade that was spent, and shows what is in the others', async () => {
  const boxes = () => App.funny.incentiveVo!.bagList.map(({ status }) => status);
  // The game starts with 420 counted by `grown`, so 380 more make 800, exactly the need of the
  // third box.
  await spend(380);
  expect(boxes()).toEqual([1, 1, 1, 0, 0, 0]);
  await game.open('IncentiveFrame');
  await game.advance(300);
  // Places count from 0, so this is the fourth box, which needs 1600: the tap shows its goods and
  // claims nothing.
  await game.press('itemList.3.boxBtn');
  expect([boxes()[3], !!game.part('previewList')]).toEqual([0, true]);
  game.tap('closeBtn');
  await game.press('itemList.2.boxBtn');
  expect(boxes()).toEqual([1, 1, 2, 0, 0, 0]);
});

it('pays vouchers for spent jade by what a tier asks for, once, and shows taken tiers last', async () => {
  const before = held(game.player, VOUCHER);
  await game.open(UIConst.PACKS, useRebate.type);
  await game.advance(500);
  await game.press('bagList.0.actionBtn');
  expect(game.sent).toContainEqual([Outgoing.FunnyMsgProxy.sendUseRebateRew, 100]);
  // Asks for the same tier a second time; the stock may still grow by one voucher only.
  FunnyMsgProxy.sendUseRebateRew(100);
  await game.advance(300);
  expect([held(game.player, VOUCHER) - before, App.funny.useRebateInfo._status]).toEqual([1, 1]);
  const needs = (game.part('bagList') as List).dataProvider!.source.map(
    (bag) => (bag as { totalFinish: number }).totalFinish,
  );
  expect(needs).toEqual([500, 1000, 3000, 100]);
});

it('sends by mail what was reached and left, in both lines, once', () => {
  const { clock } = game.world.game;
  // The spy passes calls through until it is given a value, so the inner call still reads the real
  // time. Nine days later the runs of day 30 are over.
  vi.spyOn(clock, 'second').mockReturnValue(clock.second() + 9 * 86_400);
  // The second round has to find nothing left, or the goods below would appear twice.
  for (let day = 0; day < 2; day++) endRuns(game.player, world.activities);
  vi.restoreAllMocks();
  const goods = mailBook(game.player)
    .mails.filter(({ title }) => title === LEFT.title)
    .flatMap((mail) => mail.goods);
  // Of the steps only those of the paid line were left, and 42 were recharged.
  const jade = goods.filter(({ tid }) => tid === JADE).map(({ count }) => count);
  // The recharges of 6, 6 and 30 reach the tiers of 6 and 30 in the jade rebate, and each pays
  // double: 12 + 60 = 72. The 120 are the paid goods of the first step.
  expect(jade).toEqual([120, 20, 2 * (6 + 30)]);
});

it('counts no level after the seven days, though what was reached can still be claimed', () => {
  const { clock } = game.world.game;
  const book = world.activities!.find(({ name }) => name === 'seven_chapter')!;
  const reached = () => book.record(game.player).bagList!.map(({ haveFinish }) => haveFinish)[1];
  const before = reached();
  const { endTime } = book.record(game.player);
  // A minute after the end the run no longer counts, but it is still shown, so that claims remain
  // possible.
  vi.spyOn(clock, 'second').mockReturnValue(endTime! + 60);
  // Ten more chapters would reach further steps if they were counted.
  role.change(game.player, { chapter: 70 });
  deed(game.player, Deed.RISE);
  expect([book.isShown(game.player), reached()]).toEqual([true, before]);
  vi.restoreAllMocks();
});

it('finds the seven days of a button by its key', async () => {
  // Without this the activities of the running game could turn up among the ids.
  App.funny.clear();
  await runActivity(game, sevenDays, { id: 1, p2: 1200 });
  await runActivity(game, sevenDayLadder, { id: 2, p2: 1200 });
  const ids = (key: number) => getSevenDayVo(key).map(({ id }) => id);
  expect([ids(SevenDayKey.ALL), ids(SevenDayKey.LEVEL), ids(SevenDayKey.BOSSES)]).toEqual([[1], [1, 2], []]);
});

it('sells the days that count chapters to nobody who has none left', async () => {
  const book = world.activities!.find(({ name }) => name === 'seven_chapter')!;
  const offer = async (chapter: number) => {
    // Replaces the shared game, so the two offers below have to be awaited one after the other. No
    // chapter is passed here, and the ladder must have no points yet, since points alone would
    // keep it on sale.
    game = await startGame({ startAs: { day: 30 } });
    role.change(game.player, { chapter });
    await game.advance(300);
    return [getSevenDayVo(SevenDayKey.CHAPTER).length, book.priceOf(game.player, 0)];
  };
  expect([await offer(300), await offer(301)]).toEqual([
    [1, 30],
    [0, undefined],
  ]);
});
