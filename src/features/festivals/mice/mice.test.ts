/*
 * Plays the festival in a started game whose clock the tests can move: they press buttons by path
 * and compare the record, the messages sent and the goods that arrive. The row of a day and the
 * exchange page are also tested alone, on records made with `runActivity`. Steps wait with `until`
 * for a state or with `advance` for a span of time, since answers do not come at once.
 */
import { isDeepStrictEqual } from 'node:util';
import { expect, it } from 'vitest';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { Channel } from '#core/chat/channels';
import { amountsOf } from '#core/goods/enough';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { makeOrder, payOut } from '#server/platform/orders';
import { isLeft } from '#test/leftGoods';
import { runActivity } from '#test/runActivity';
import { startGame } from '#test/startGame';
import { loginDays, miceExchange, openCards, turnBrand } from './activities.ts';
import { HoildayExchangeView } from './HoildayExchangeView.ts';
import { LoginFunnyItem } from './LoginFunnyItem.ts';
import { GRAIN, LOGINS } from './sample.ts';
import { prizeUnder } from './world.ts';

const DAY = 86_400_000;

// The bags come in pairs, a plain one and one for VIPs: day 1 has bags 2 and 3, and day 2 begins
// with bag 4.
it('gives the bag of the day, and sends what somebody has forgotten', async () => {
  const game = await startGame({ startAs: { day: 9, chapter: 40, vip: 0 } });
  const record = () => App.funny.running(loginDays)[0];
  // The first number is `p1`, the others are statuses: the player stands on day 1, and among the
  // first six bags only bag 2 can be claimed.
  expect([
    record().p1,
    ...record()
      .bagList.slice(0, 6)
      .map(({ status }) => status),
  ]).toEqual([...[1, 0, 0, 1, 0, 0, 0]]);
  await game.open(UIConst.FUNNY, loginDays.type, true, 10);
  await game.advance(300);
  await game.press('itemList.0.getBtn');
  await game.until(() => record().bagList[2].status === BagStatus.DONE, 'the bag');
  await game.until(() => game.part('itemList.0.getImg')?.visible, 'its mark');
  const isSent = (day: number) => {
    const [goods] = amountsOf(LOGINS[day][0]);
    return mailBook(game.player).mails.some((mail) =>
      mail.goods.some((one) => isDeepStrictEqual(one, goods)),
    );
  };
  game.world.game.clock.moveBy(DAY);
  await game.until(() => record().p1 === 2, 'the next day');
  // Day 2 passes without a claim, so its goods have to arrive by mail once day 3 has begun.
  game.world.game.clock.moveBy(DAY);
  await game.until(() => record().p1 === 3, 'the day after');
  // Day 1 was claimed by hand and must not be mailed as well; the mailed bag of day 2 counts as
  // done.
  expect([isSent(1), isSent(2), record().bagList[4].status]).toEqual([false, true, BagStatus.DONE]);
});

it('turns cards over for the points of its tasks', async () => {
  const game = await startGame({ startAs: { day: 15, chapter: 40 } });
  await game.open('TurnBrandFrame');
  await game.advance(300);
  expect(RedPointUtils.checkTurnBrandRedPoint()).toBe(false);
  // Five boss fights finish a task, and the red point lights before it is turned in, as a finished
  // task is reason enough.
  deed(game.player, Deed.BOSS, 5);
  await game.advance(300);
  expect(RedPointUtils.checkTurnBrandRedPoint()).toBe(true);
  // The finished task is sorted to the top, hence row 0.
  await game.press('taskList.0.actionBtn');
  const record = () => App.funny.running(turnBrand)[0];
  await game.until(() => record().p1 === 20, 'the points');
  await game.advance(300);
  await game.press('cardList.3');
  await game.until(() => openCards(record()).length === 1, 'the card');
  // The card at index 3 is recorded at place 3, and its price has used up the 20 points.
  expect([openCards(record())[0][0], record().p1]).toEqual([3, 0]);
  // With 0 points left, another tap must send nothing.
  await game.press('cardList.4');
  expect(game.sent).toEqual([]);
});

it('names the first reason why a bag of a day stays closed', async () => {
  const game = await startGame();
  const [today, earlier, later, vip] = [
    { status: 1, conditionList: [{ value: 1 }] },
    { status: 0, conditionList: [{ value: 0 }] },
    { status: 0, conditionList: [{ value: 2 }] },
    { status: 1, conditionList: [{ value: 1, p1: 3 }] },
  ] as const;
  const fvo = await runActivity(game, loginDays, {
    p1: 1,
    bagList: [today, earlier, later, vip].map((bag) => ({ ...bag, conditionList: [...bag.conditionList] })),
  });
  const row = game.stage.addChild(new LoginFunnyItem());
  // Gives whether the button shows, whether the mark of a missed day shows, and how many messages
  // the press sent; a hidden button gives false for the last.
  const shown = async (index: number) => {
    row.data = { bvo: fvo.bagList[index], fvo };
    await game.advance(100);
    const { getBtn, overImg } = row;
    if (getBtn.visible) await game.press('getBtn');
    return [getBtn.visible, overImg.visible, getBtn.visible && game.sent.length];
  };
  // The bag of today sends a claim, and the missed one has no button. The later day and the bag
  // for VIP grade 3 keep theirs, yet a press sends nothing, even though the status of the latter
  // is 1.
  expect([await shown(0), await shown(1), await shown(2), await shown(3)]).toEqual([
    [true, false, 1],
    [false, true, false],
    [true, false, 0],
    [true, false, 0],
  ]);
  row.dispose();
});

it('puts offers on shelves in pairs, and counts to the last second', async () => {
  const game = await startGame();
  const price = { conditionList: [{ value: StaticData.TID_GOODS_2, p1: 1 }] };
  const record = await runActivity(game, miceExchange, {
    bagList: Array.from({ length: 5 }, () => ({ ...price })),
  });
  const view = game.stage.addChild(new HoildayExchangeView());
  view.funnyData = record;
  await game.advance(100);
  // Five offers in pairs need three shelves, and shelves and offers are children of the same
  // group.
  expect(view.contentGroup.numChildren).toBe(3 + 5);
  const at = (left: number) => {
    record.endTime = App.clock.serverSecond + left;
    view.funnyData = record;
    return view.timeLab.text.startsWith('Ends in');
  };
  // With 0 seconds left the countdown still shows; one second later it is gone.
  expect([at(0), at(-1)]).toEqual([true, false]);
  view.dispose();
});

it('sends the first crumbs and the grain that somebody has paid for', async () => {
  const game = await startGame({ startAs: { day: 7, chapter: 40, vip: 1 } });
  const isSent = (...bags: readonly string[]) => isLeft(game.player, bags.join('|'));
  const pass = async (days: number) => {
    game.world.game.clock.moveBy(days * DAY);
    await game.advance(300);
  };
  await pass(1);
  await pass(1);
  expect(isSent(LOGINS[0][0])).toBe(true);
  const forVips = () => App.funny.running(loginDays)[0].bagList[3].status;
  // VIP 1 from the start is not enough for this bag; the recharge below makes it claimable.
  expect(forVips()).toBe(BagStatus.UNMET);
  const order = makeOrder(game.player, ChargeSubject.JADE, 30, 3000) as { cp_orderno: string };
  payOut(game.world.game, order.cp_orderno);
  await game.advance(300);
  expect(forVips()).toBe(BagStatus.CLAIMABLE);
  // Nobody claims the grain that the payment has earned, so four days later its first two rewards
  // must have been sent.
  await pass(4);
  expect(isSent(GRAIN[0][1], GRAIN[1][1])).toBe(true);
});

it('counts tasks that nobody has turned in, and turns the last cards by itself', async () => {
  const game = await startGame({ startAs: { day: 15, chapter: 40 } });
  const { clock } = game.world.game;
  deed(game.player, Deed.BOSS, 5);
  clock.moveBy(DAY);
  const points = () => App.funny.running(turnBrand)[0].p1;
  // Nobody has pressed the button, so these 20 points come with the change of day.
  await game.until(() => points() === 20, 'the points');
  ChatMsgProxy.sendChatMsg(Channel.WORLD, 'Hello');
  await game.advance(300);
  clock.moveBy(DAY);
  await game.until(() => points() === 30, 'those of the chat');
  // Its client shows the chat as done.
  TaskMsgProxy.taskComplete(StaticData.FIRST_CHAT);
  // The chat brings 10 points each time: first with the change of day, now because the client
  // turns it in.
  await game.until(() => points() === 40, 'more');
  clock.moveBy(3 * DAY);
  await game.advance(300);
  // The 40 points pay for two cards at 20 each, and these are turned from the first place on.
  const prizes = [0, 1].map((place) => prizeUnder(game.player, place));
  // The prizes are written as `tid,count` and joined with `|`, the form in which `isLeft` gets its
  // goods.
  expect(isLeft(game.player, prizes.map(({ tid, count }) => `${tid},${count}`).join('|'))).toBe(true);
});
