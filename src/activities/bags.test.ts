/*
 * Checks what buying and claiming a bag send to the server and what they tell the player. A
 * made-up kind of activity supplies prices, requests are read from game.sent, and the texts shown
 * to the player are collected in `told`. Both start empty for each test, so whole lists can be
 * compared.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { Button, Events } from '#engine';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import type { Activity } from './Activity.ts';
import { buyBag, claimBag } from './bags.ts';
import type { BagRecord } from './records.ts';

/** The first condition names the price in money, the second one in goods. */
const sale: Activity = {
  type: 90011,
  // The second condition decides: where it is there the price is in goods, and the amount of money
  // is not looked at.
  price: ({ conditionList: [money, goods] }) =>
    goods ? { goods: { tid: goods.value, count: goods.p1 ?? 0 } } : { money: money.value },
};

let game: TestGame;
let told: string[];
beforeEach(async () => {
  game = await startGame({ feature: defineFeature({ activities: [sale] }) });
  told = [];
  vi.spyOn(App.msgtip, 'show').mockImplementation((text) => void told.push(String(text)));
});

const JADE = 101201601;
const { sendReceiveReward } = Outgoing.FunnyMsgProxy;
/**
 * The price of 6 is ordered as a fee of 600. 4700 is the id of the first bag, which the cases
 * leave to runActivity.
 */
const order = [Outgoing.PlayerMsgProxy.sendCreatCharge, { total_fee: 600, subject: 5, levelId: 4700 }];
const inMoney = (value: number) => ({ conditionList: [{ value }] });
const inJade = { conditionList: [{ value: 0 }, { value: JADE, p1: 5 }] };

type Case = [what: string, bag: Partial<BagRecord>, over: boolean, sent: unknown[], tip?: string];

// A price of 0 in money sends the plain claim instead of an order, and so does jade. Refusals send
// nothing and name their reason.
it.each<Case>([
  ['for money', inMoney(6), false, [order]],
  ['for nothing', inMoney(0), false, [[sendReceiveReward, 4700]]],
  ['for jade', inJade, false, [[sendReceiveReward, 4700]]],
  ['not when its time is over', inMoney(6), true, [], 's4'],
  ['not when it is sold out', { ...inMoney(6), haveGet: 1, totalGet: 1 }, false, [], 'funny40'],
])('buys %s', async (_what, bag, over, sent, tip) => {
  // Exactly the price in jade, so that having just enough is covered too.
  vi.spyOn(App.goods, 'getGoodsCount').mockReturnValue(5);
  const endTime = App.clock.serverSecond + (over ? -9 : 9);
  // Nine seconds after its end the activity is still on show; otherwise the refusal would be
  // 'public035' and not 's4'.
  const { bagList } = await runActivity(game, sale, { endTime, bagList: [bag] });
  // A second tap buys nothing twice.
  for (let tap = 0; tap < 2; tap++) buyBag(game.stage, bagList[0]);
  expect(game.sent).toEqual(sent);
  // Without a tip this expects undefined, so the ignored second tap must not show a text either.
  expect(told[0]).toBe(tip && Language.getString(tip as TextKey));
});

it('buys one for two quick taps, also where the answer is there between them', async () => {
  // Jade for three purchases at 5 and a limit of three: neither can be what stops a tap.
  vi.spyOn(App.goods, 'getGoodsCount').mockReturnValue(15);
  const endTime = App.clock.serverSecond + 9;
  const { id, bagList } = await runActivity(game, sale, { endTime, bagList: [{ ...inJade, totalGet: 3 }] });
  const way = game.stage.addChild(Object.assign(new Button(), { width: 100, height: 40 }));
  way.addEventListener(Events.TOUCH_TAP, () => buyBag(game.stage, bagList[0]));
  const sent = [];
  // The taps come at 0, 200 and 600, each answered at once. The second is dropped for being too
  // soon although the first has its answer; the third goes out. The total sent is noted before
  // each pause, which gives 1, 1, 2.
  for (const pause of [200, 400, 0]) {
    game.tap(way);
    DispatcherManager.dispatch(GEvent.FUNNY_USER_UPDATE, [id]);
    sent.push(game.sent.length);
    await game.advance(pause);
  }
  expect(sent).toEqual([1, 1, 2]);
});

it('claims what was reached, also after the end', async () => {
  const endTime = App.clock.serverSecond - 9;
  const { bagList } = await runActivity(game, sale, { endTime, bagList: [{ status: 1 }, { status: 0 }] });
  // The bag that isn't earned goes first: its refusal sends nothing and doesn't hold up the claim
  // after it. Claiming asks for no price, so these bags need no conditions.
  claimBag(game.stage, bagList[1]);
  claimBag(game.stage, bagList[0]);
  expect([game.sent, told]).toEqual([[[sendReceiveReward, 4700]], [Language.getString('funny2')]]);
});
