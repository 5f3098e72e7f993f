/*
 * Plays the hall in a running test game, from the tap on a button to what the server has booked.
 * Tests open it through SwitchHelps, tap parts by their id, let time pass and then compare the
 * client's state, the visible parts and the player's goods. The game is kept in one shared
 * variable that each test fills anew, and the small helpers read it, so they work only after a
 * game has been started.
 */
import { afterEach, expect, it } from 'vitest';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { POINT_CARD } from '#core/gates/ways';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { lessonTask } from '#core/tasks/sample/lessons';
import { way } from '#core/tasks/sample/ways';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { DAY_SECONDS } from '#core/time/dayStart';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
import { isFinished, offerTasks } from '#server/core/taskBook';
import { makeOrder, payOut } from '#server/platform/orders';
import { playChannel } from '#server/platform/playChannel';
import type { StartAs } from '#server/startAs';
import { findPart } from '#test/eyes';
import { isLeft } from '#test/leftGoods';
import { startGame, type TestGame } from '#test/startGame';
import { isPrivilegeRed } from './hallEntry.ts';
import type { PrivilegeHallFrame } from './PrivilegeHallFrame.ts';
import { timePrice } from './timeCards.ts';

/**
 * The number of the message that the client sends when a perk is ticked.
 */
const TICKS = 892;
let game: TestGame;

/**
 * Chapter 20 is far enough for the hall to open. The channel is set before the hall is opened, so
 * the page is built under it.
 */
async function openHall(tab?: number, card?: number, startAs: StartAs = { chapter: 20 }) {
  game = await startGame({ startAs });
  playChannel('demo');
  SwitchHelps.openPrivilege(tab, card);
  return shownHall();
}

/**
 * The page is loaded on demand, so the frame can be there before its view. The wait ends once
 * there is a view, and the time after it lets the page settle.
 */
async function shownHall(): Promise<PrivilegeHallFrame> {
  const hall = () => App.ui.getUIById('PrivilegeHallFrame') as PrivilegeHallFrame | undefined;
  await game.until(() => hall()?.currView, 'the hall');
  await game.advance(700);
  return hall() as PrivilegeHallFrame;
}

/**
 * Moves the clock of the game's world, in milliseconds, and then runs the game a little so that it
 * can react.
 */
async function pass(seconds: number): Promise<void> {
  game.world.game.moveBy(1000 * seconds);
  await game.advance(1500);
}

/**
 * Counts what the server holds for the player, not what the client displays.
 */
const jade = () => held(game.player, StaticData.TID_JADE_ID);
const isThere = (part: string) => !!findPart(game.stage, part);

// Drops the channel again, so that a test which sets none does not inherit one.
afterEach(() => playChannel());

it('leads to the free trial, during which fights can be ticked, and ends it', async () => {
  const hall = await openHall();
  expect([hall.tabIndex, RedPointUtils.checkPrivilegeRedPoint()]).toEqual([1, true]);
  // Nobody is taken to fights without a card.
  game.tap('itemList.2.checkBox');
  // The tap has to have no effect, so time is given for a wrong tick to show up.
  await game.advance(700);
  expect(App.privilege.privilegeCheckDict.selectList_3).toEqual({});

  // Offered before the tap, so that starting the trial is what finishes the task.
  offerTasks(game.player, 'turnup', [lessonTask.cardTrial]);
  game.tap('expBtn');
  await game.advance(700);
  expect(isFinished(game.player, lessonTask.cardTrial)).toBe(true);
  // With the trial running canTry is false, so the page swaps expBtn for goBtn.
  expect([App.supreme.checkSilverlegeOpen(), isThere('expBtn'), isThere('goBtn')]).toEqual([
    true,
    false,
    true,
  ]);
  game.tap('itemList.2.checkBox');
  await game.advance(700);
  // Type 3, perk 5 and 1 for ticked, which the client then keeps as { 5: 1 } in selectList_3.
  expect(game.sent.at(-1)).toEqual([TICKS, 3, 5, 1]);
  expect(App.privilege.privilegeCheckDict.selectList_3).toEqual({ 5: 1 });

  App.ui.closeAll();
  // One second more than an hour ends the trial. The ticks must go with it, and the used trial
  // must not light the dot again.
  await pass(3601);
  expect(App.supreme.checkSilverlegeOpen()).toBe(false);
  expect(App.privilege.privilegeCheckDict.selectList_3).toEqual({});
  expect(RedPointUtils.checkPrivilegeRedPoint()).toBe(false);
});

it('opens on the card that other features ask for', async () => {
  // POINT_CARD is spread into the tab and the card, as other features pass them.
  const hall = await openHall(...POINT_CARD);
  expect((hall.currView as { card?: object }).card).toMatchObject({ owned: 'isPoint' });
});

it('takes a voucher in place of money', async () => {
  await openHall(1, 0, { chapter: 20, goods: `${StaticData.TIPS_GOODS_340201502}x1` });
  // The trial has to be used first, since goBtn stays hidden as long as it can be started, voucher
  // or not.
  game.tap('expBtn');
  await game.advance(700);
  game.tap('goBtn');
  await game.advance(700);
  expect(App.supreme.supremeVO.isSilver).toBe(true);
  expect(held(game.player, StaticData.TIPS_GOODS_340201502)).toBe(0);
});

it('sells a time card, which brings jade once on each day', async () => {
  await openHall(2);
  game.tap('buyBtn');
  // The purchase is answered later, and the red dot is the sign that the card has come.
  await game.until(() => RedPointUtils.checkFairyJadeRedPoint(), 'the card');
  await game.advance(700);
  const claim = async () => {
    const before = jade();
    // The same button that sold the card now takes the day's jade, and is gone afterwards.
    game.tap('buyBtn');
    await game.advance(700);
    return [jade() - before, isThere('buyBtn'), App.player.rechargeCardInfo.weekDays];
  };
  // Seven days are still left after the first claim; a day later the card pays 40 again and six
  // remain.
  expect(await claim()).toEqual([40, false, 7]);
  await pass(DAY_SECONDS);
  expect(await claim()).toEqual([40, false, 6]);
});

it('pays back a lasting card that was paid for twice, and adds a second week to the first', async () => {
  game = await startGame({ startAs: { chapter: 20 } });
  const payTwice = async (place: number) => {
    const order = () => {
      // Orders count in hundredths of the price.
      const price = 100 * timePrice(place);
      return makeOrder(game.player, ChargeSubject.TIME_CARD + place, 0, price) as { cp_orderno: string };
    };
    const before = jade();
    // Both orders are made before either is paid, so the second one exists although the first
    // payment already brings the card.
    for (const { cp_orderno } of [order(), order()]) payOut(game.world.game, cp_orderno);
    await game.advance(700);
    return [jade() - before, App.player.rechargeCardInfo.weekDays];
  };
  // The second payment for a lasting card comes back as ten jade for each unit of its price.
  expect(await payTwice(2)).toEqual([10 * timePrice(2), 0]);
  // A week card has room for more, so no jade returns and 7 and 7 days make 14.
  expect(await payTwice(0)).toEqual([0, 14]);
});

it('sells the peak privilege, which pays each day, grows, and can be extended in its last days', async () => {
  await openHall(4);
  game.tap('buyBtn');
  await game.until(() => RedPointUtils.checkPeakPrivilegeRedPoint(), 'the privilege');
  await game.advance(700);
  const before = jade();
  // Two taps in a row must pay only once, so the jade grows by 50 and not by 100.
  game.tap('getBtn');
  game.tap('getBtn');
  await game.advance(700);
  expect([jade() - before, isThere('getBtn'), isThere('buyBtn')]).toEqual([50, false, false]);
  expect(App.privilege.peakPrivilegeVo).toEqual({ grade: 1, gp: 110 });

  // Sets the end by a message from the server instead of moving the clock. The goods of the day
  // are marked as waiting in each case.
  const endsIn = (seconds: number) => {
    const actData = { p1: App.clock.serverSecond + seconds, p2: 1 };
    game.receive(Incoming.FunnyMsgProxy.funnyUserUpdate, { [App.funny.peakPrivilegeVo!.id]: { actData } });
  };
  // With three days left, the goods can be taken and the privilege extended at the same time.
  endsIn(3 * DAY_SECONDS);
  expect([isThere('getBtn'), isThere('buyBtn')]).toEqual([true, true]);
  // The end passes while the page is open. Although p2 still says that goods wait, only the
  // purchase may remain.
  endsIn(2);
  await game.advance(4000);
  expect([isThere('getBtn'), isThere('lastTimeLab'), isThere('buyBtn')]).toEqual([false, false, true]);
});

it('sends what the cards have brought while nobody was there, and is lit for what they bring today', async () => {
  game = await startGame({ startAs: { chapter: 20 } });
  const friend = await game.friend();
  const { player } = friend;
  const pay = (subject: number, id: number, price: number) => {
    const order = makeOrder(player, subject, id, 100 * price) as { cp_orderno: string };
    payOut(player.game, order.cp_orderno);
  };
  pay(ChargeSubject.TIME_CARD, 0, timePrice(0));
  pay(ChargeSubject.BAG, App.funny.peakPrivilegeVo!.bagList[0].id, 68);
  // The friend has to be away while the days pass, since this is about goods that nobody came for.
  friend.leave();
  await pass(3 * DAY_SECONDS);
  friend.enter();
  await game.advance(500);
  // Three days bring 40 jade from the week card and 50 from the peak privilege, 270 in all, and
  // two stones a day make 6.
  const left = [
    { tid: StaticData.TID_JADE_ID, count: 3 * (40 + 50) },
    { tid: StaticData.ENCHANT_STONE, count: 3 * 2 },
  ];
  expect(isLeft(player, left)).toBe(true);
});

it('opens on the cards with something to take, also when all of them are held', async () => {
  game = await startGame({ startAs: { chapter: 20 } });
  // The o flags say that the cards are held and the c flags that their goods are taken, so the
  // supreme cards have nothing left to give.
  game.receive(29, { o1: true, o2: true, o3: true, c1: true, c2: true, c3: true, pcn: 0 });
  const days = { weekDays: 3, monthTimeDays: 3, foreverDays: 1 };
  // The month card alone still has its jade, which must lead to the tab of the time cards.
  const taken = { isGetWeek: true, isGetMonth: false, isGetForever: true };
  game.receive(Incoming.PlayerMsgProxy.exorcismUpdate, { rechargeCardInfo: { ...days, ...taken } });
  expect(isPrivilegeRed()).toBe(true);
  SwitchHelps.openPrivilege();
  expect((await shownHall()).tabIndex).toBe(2);
});

it('leads to the jade of all time cards before the free trial, and lists them as long as it waits', async () => {
  game = await startGame({ startAs: { chapter: 20 } });
  // The two runs differ only in whether the month card's jade has been taken.
  const openWith = async (isGetMonth: boolean) => {
    App.ui.closeAll();
    const cards = { weekDays: 3, monthTimeDays: 3, foreverDays: 1, isGetWeek: true, isGetForever: true };
    game.receive(Incoming.PlayerMsgProxy.exorcismUpdate, { rechargeCardInfo: { ...cards, isGetMonth } });
    SwitchHelps.openPrivilege();
    return [(await shownHall()).tabIndex, isThere('xianyuBtn')];
  };
  expect(await openWith(false)).toEqual([2, true]);
  // With all the jade taken the trial is next in line, and the tab of the time cards is no longer
  // listed.
  expect(await openWith(true)).toEqual([1, false]);
});

it('leads to the free trial also where nothing is sold', async () => {
  game = await startGame({ startAs: { chapter: 70 } });
  // This setting is shared by all tests in the file, so it is put back before the expectation,
  // which might fail.
  StaticData.HIDE_RECHARGE = true;
  TaskHelp.skip(way.cards);
  const hall = await shownHall();
  StaticData.HIDE_RECHARGE = false;
  // goBtn is missing because the trial is still open.
  expect([hall.tabIndex, isThere('expBtn'), isThere('goBtn')]).toEqual([1, true, false]);
});

it('opens on the first tab that shows, and leaves out cards that are all held', async () => {
  game = await startGame({ startAs: { chapter: 20 } });
  // All three are held, but c3 leaves the goods of the last card waiting, at place 2.
  game.receive(29, { o1: true, o2: true, o3: true, c1: true, c2: true, c3: false, pcn: 0 });
  SwitchHelps.openPrivilege();
  const hall = await shownHall();
  // The goods of the last card wait.
  expect([hall.tabIndex, (hall.currView as { currIndex?: number }).currIndex]).toEqual([1, 2]);
  App.ui.closeAll();
  // Sends just the flag that changes; the other cards are still expected to be held and taken.
  game.receive(29, { c3: true });
  SwitchHelps.openPrivilege();
  // With nothing left to take the cards are not listed, so the hall opens on tab 0.
  expect((await shownHall()).tabIndex).toBe(0);
});
