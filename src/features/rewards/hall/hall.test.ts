/*
 * Plays the reward hall against a running test game, from the client's requests through the
 * server's answer to the state in App. Each test starts a fresh game, acts by tapping, by getBox
 * or by feeding a message in, lets the game settle, and then compares masks and goods. The masks
 * have one bit for each step, so 3 means that the first two steps are taken.
 */
import { beforeEach, expect, it } from 'vitest';
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { grownPreview } from '#core/goods/grownGoods';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { List, Scroller } from '#engine';
import { give, held } from '#server/core/bag';
import { role } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import { disciple } from '../../sect/state/sample/sects.ts';
import type { ContinueLandFrame } from './ContinueLandFrame.ts';
import type { LandDay } from './ContinueLandItem.ts';
import { BUY_PLAN, ladders } from './ladders.ts';
import type { RewardHallFrame } from './RewardHallFrame.ts';

let game: TestGame;
/**
 * Requests and screens need game time to finish; an assertion made before this would still see the
 * old state.
 */
const settle = () => game.advance(700);

// The numbers below depend on this start: day 2 makes two log-in days claimable, and VIP 3 is
// enough for the first bank plan but not for the third.
beforeEach(async () => {
  game = await startGame({ startAs: { chapter: 60, vip: 3, day: 2 } });
});

// One tap on each tab is enough for everything due there: log-in and landing both end at 3, days 1
// and 2. The stones end at 1, since 3 bosses reach only the first need of 3, 10 and 25.
it('gives something on every tab of the first days, once', async () => {
  const frame = await game.open<RewardHallFrame>(UIConst.REWARDHALL);
  for (const tab of [0, 3, 4, 11, 13, 15]) {
    frame.showTab(tab);
    await settle();
    game.tap('getBtn');
    await settle();
  }
  const { rewardHall, playerVo } = App;
  expect([rewardHall.loginaward, rewardHall.todaySign, playerVo.award]).toEqual([3, 1, 3]);
  expect(rewardHall.stone).toEqual({ bosses: 3, stones: 1 });
  expect([App.sentTreasure.getTodayState(), App.fl.getTodayState()]).toEqual([false, false]);
  const before = held(game.player, StaticData.TID_GOODS_2);
  // Steps count from 0, so 1 asks for the second day again. After today's sign the sign ladder
  // reaches no further than signCount, so that request has nothing left to give either.
  for (const { box } of [ladders.login, ladders.sign, ladders.landing]) CommonMsgProxy.getBox(box, 1);
  await settle();
  expect(held(game.player, StaticData.TID_GOODS_2)).toBe(before);
});

it('sells a plan once, which pays back what is reached', async () => {
  const jade = held(game.player, StaticData.TID_JADE_ID);
  // Claimed before the plan is bought: without bit 0 of bankbuy the ladder's value is 0, so this
  // must pay nothing.
  CommonMsgProxy.getBox(ladders.bankgold.box, 0);
  CommonMsgProxy.getBox(BUY_PLAN, 0);
  CommonMsgProxy.getBox(BUY_PLAN, 0);
  // The third plan is refused here; the next test raises VIP and jade before buying it.
  CommonMsgProxy.getBox(BUY_PLAN, 2);
  await settle();
  // bankbuy 1 is bit 0 alone, and 500 jade is gone once although the plan was asked for twice. The
  // later claim pays 100 back, hence jade - 400.
  expect([App.rewardHall.bankbuy, held(game.player, StaticData.TID_JADE_ID)]).toEqual([1, jade - 500]);
  CommonMsgProxy.getBox(ladders.bankgold.box, 0);
  await settle();
  expect([App.rewardHall.bankgold, held(game.player, StaticData.TID_JADE_ID)]).toEqual([1, jade - 400]);
});

it('pays back by the feats for the sect, too', async () => {
  give(game.player, `${StaticData.TID_JADE_ID},2000`);
  role.change(game.player, { vipGrade: 5 });
  disciple(game.player).feats = 600;
  CommonMsgProxy.getBox(BUY_PLAN, 2);
  await settle();
  const jade = held(game.player, StaticData.TID_JADE_ID);
  for (const step of [0, 1, 2]) CommonMsgProxy.getBox(ladders.bankgrow1.box, step);
  await settle();
  // 600 feats reach the first two steps and not the third, so the mask is 3 and the two steps
  // together pay 1000.
  expect([App.rewardHall.bankgrow1, held(game.player, StaticData.TID_JADE_ID) - jade]).toEqual([3, 1000]);
});

it('gives online packs by the time of today', async () => {
  expect(App.rewardHall.isLit('online')).toBe(false);
  // Just over the 60 seconds of the first pack. The second needs 300, so asking for it below
  // leaves onlineaward at 1.
  await game.advance(61_000);
  expect(App.rewardHall.isLit('online')).toBe(true);
  CommonMsgProxy.getBox(ladders.online.box, 0);
  CommonMsgProxy.getBox(ladders.online.box, 1);
  await settle();
  expect(App.rewardHall.onlineaward).toBe(1);
});

it('offers the bank until all is taken, bought or not', () => {
  const message = Incoming.RewardHallMsgProxy.continueLandUpdate;
  expect(App.rewardHall.checkBank).toBe(true);
  // Full masks for 7, 8 and 6 steps. No bankbuy is sent, which shows that checkBank looks at what
  // is taken and not at what was bought.
  game.receive(message, { bankgold: 127, bankgrow: 255, bankgrow1: 63 });
  expect(App.rewardHall.checkBank).toBe(false);
});

it('puts days that were taken behind the others', async () => {
  game.receive(Incoming.RewardHallMsgProxy.continueLandUpdate, { cldays: 5, claward: 0b10010 });
  const frame = await game.open<ContinueLandFrame>('ContinueLandFrame');
  const days = ((frame.itemGroup as List).dataProvider?.source ?? []) as LandDay[];
  // The mask 0b10010 stands for days 2 and 5. Days 6 and 7 have not come yet but still stand
  // before the taken ones, and each group keeps its own order.
  expect(days.map(({ index }) => index)).toEqual([1, 3, 4, 6, 7, 2, 5]);
});

it('goes to the tab that is asked for', async () => {
  const frame = await game.open<RewardHallFrame>(UIConst.REWARDHALL);
  DispatcherManager.dispatch(GEvent.REWARD_INDEX, 3);
  await settle();
  expect(frame.tabIndex).toBe(3);
});

it('has a reduced hall with messages of its own over the same rewards', async () => {
  const hall = App.rewardHallQev;
  const { daySignUpdate, sevenLoginGetUpdate, onlineTimeGetUpdate } = Incoming.RewardHallQevMsgProxy;
  game.receive(sevenLoginGetUpdate, { award: 3, days: 3 });
  game.receive(sevenLoginGetUpdate, { award: 0 });
  game.receive(onlineTimeGetUpdate, { award: 5 });
  game.receive(onlineTimeGetUpdate, { award: 0 });
  game.receive(daySignUpdate, { sc: 4, smark: 2 });
  game.receive(daySignUpdate, { sc: -1 });
  // An award of 0 leaves the log-in mask at 3 but sets the online mask back to 0, and a count of
  // -1 leaves the four signs as they are.
  expect([hall.loginaward, hall.onlineaward, hall.signCount, hall.otherGet]).toEqual([3, 0, 4, 0]);
  const before = held(game.player, StaticData.TID_GOODS_2);
  for (let tap = 0; tap < 2; tap++) hall.claim('login', 1);
  // A third request for the same day, this time by the box of the full hall. The goods may grow by
  // one reward only, since both halls draw on the same record.
  CommonMsgProxy.getBox(ladders.login.box, 1);
  await settle();
  // More than at the beginning of the road, and as much as the screens promise.
  const [{ count }] = grownPreview(`${ladders.login.box}_2`);
  expect(count).toBeGreaterThan(10);
  expect([held(game.player, StaticData.TID_GOODS_2) - before, hall.isLit('login')]).toEqual([count, false]);
  const frame = await game.open<RewardHallFrame>('RewardHallQevFrame');
  // The landing tab comes last so that the tap on getBtn belongs to it; the check of both award
  // masks depends on this order.
  for (const tab of [2, 3, 4, 1]) {
    frame.showTab(tab);
    await settle();
  }
  game.tap('getBtn');
  await settle();
  expect([hall.award, App.playerVo.award]).toEqual([3, 3]);
});

it('has something new after midnight, also for who stays', async () => {
  for (const name of ['login', 'sign', 'landing'] as const) CommonMsgProxy.getBox(ladders[name].box, 1);
  await game.advance(61_000);
  CommonMsgProxy.getBox(ladders.online.box, 0);
  await settle();
  const { midnightTime, serverSecond } = App.clock;
  // Moves the clock to 20 seconds before the next midnight. The 40 seconds after it then cross the
  // change of day with the game running, which leaves online well below 60.
  game.world.game.moveBy((midnightTime + DAY_SECONDS - serverSecond - 20) * 1000);
  await game.advance(40_000);
  const hall = App.rewardHall;
  expect([hall.isLit('login'), hall.isLit('sign'), hall.isLit('landing')]).toEqual([true, true, true]);
  expect([hall.onlineaward, hall.cldays, hall.online < 60]).toEqual([0, 3, true]);
});

it('counts no minute online twice when the connection was lost', async () => {
  await game.advance(200_000);
  await game.loseConnection();
  // At 200 seconds only the first pack is due. Counting them twice would give 400 and make the
  // second, at 300, claimable as well.
  expect(App.rewardHall.steps('online').claimable).toEqual([0]);
  CommonMsgProxy.getBox(ladders.online.box, 0);
  await game.advance(100_000);
  // 200 and 100 seconds reach the 300 of the second pack, so the time before the lost connection
  // must have been kept.
  expect(App.rewardHall.steps('online').claimable).toEqual([1]);
  CommonMsgProxy.getBox(ladders.online.box, 1);
  await settle();
  expect(App.rewardHall.isLit('online')).toBe(false);
});

it('begins the week card with today, whose button nothing covers', async () => {
  const frame = await game.open<RewardHallFrame>(UIConst.REWARDHALL);
  frame.showTab(5);
  await settle();
  expect(game.part('week_packsList.1.descLab')).toBeDefined();
  // Sets the card directly in the manager, without a purchase, and the event then makes the page
  // read it. Day 6 is row 5, as rows count from 0.
  Object.assign(App.rewardHall, { isWeeklyCard: true, weekDay: 6, receive: false });
  DispatcherManager.dispatch(GEvent.WEEKLY_CARD_UPDATE);
  await settle();
  const day = 'week_packsList.5';
  // An undefined part means that the note is not shown over the button. A scroll position above 0
  // shows that the list has moved down towards today's row.
  expect([!!game.part(`${day}.receiveBtn`), game.part(`${day}.descLab`)]).toEqual([true, undefined]);
  expect((game.part('week_packsScroller') as Scroller).scrollV).toBeGreaterThan(0);
});
