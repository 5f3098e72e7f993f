/*
 * Plays the offers through against a test server: choosing, buying, claiming, red points, joining
 * players and mail for what was not fetched. One game, begun on day 30 in chapter 60, serves the
 * whole run, and its state carries over from test to test. The recharge sum starts at 0, becomes
 * 30 with the drawer and 98 before the mails, so the tests can't be reordered without changing the
 * numbers.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { LEFT } from '#activities/sample';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { endRuns } from '#server/core/activityBook';
import { held } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { makeOrder, payOut } from '#server/platform/orders';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { combine, groupPurchase, optionalAlls, optionalBuys, optionalGem } from './activities.ts';
import { isSelected, slotsOf } from './slots.ts';
import world from './world.ts';

const {
  TID_JADE_ID: JADE,
  TID_GOODS_1,
  TID_GOODS_2,
  TID_STAR_1,
  ENCHANT_STONE,
  EUQIP_EVO,
  IMM_43,
} = StaticData;
const { sendGetActReward } = Outgoing.PlayerMsgProxy;

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ startAs: { day: 30, chapter: 60 } });
});
beforeEach(() => {
  // Emptying in place keeps the array that the game itself holds, and claims then sees the
  // messages of the present test alone.
  game.sent.length = 0;
});

const recordOf = ({ type }: { type: number }) => App.funny.getFunnyListType(type)[0];
const count = (tid: number) => held(game.player, tid);
const claims = () => game.sent.filter(([id]) => id === sendGetActReward);

/** The platform has taken the money. */
async function pay({ id }: { id: number }, price: number): Promise<void> {
  // The order is made out in hundredths, so a price of 30 becomes 3000.
  const order = makeOrder(game.player, ChargeSubject.BAG, id, 100 * price) as { cp_orderno: string };
  payOut(game.world.game, order.cp_orderno);
  await game.advance(500);
}

async function show(frame: string): Promise<void> {
  await game.open(frame);
  await game.advance(300);
}

/** Takes some of what the open choice offers. */
async function choose(...places: number[]): Promise<void> {
  // Places count from 0 and fill the slots in the order of the presses: choose(3, 0, 1) puts the
  // fourth reward on the first slot.
  for (const place of places) await game.press(`itemList.${place}`);
  await game.press('receiveBtn');
  await game.press('closeBtn');
}

it('sells a basket with what the player has put into it, and nothing before that', async () => {
  await game.hold(JADE, 100);
  const [, basket] = recordOf(optionalBuys[0]).bagList;
  await show('OptionalBuyFrame');
  await game.press('bagList.1.actionBtn');
  expect(claims()).toEqual([]);
  const before = [TID_GOODS_2, TID_GOODS_1, IMM_43].map(count);
  await choose(3, 0, 1);
  expect(slotsOf(basket).map((goods) => goods?.tid)).toEqual([IMM_43, TID_GOODS_2, TID_GOODS_1]);
  await game.press('bagList.1.actionBtn');
  await game.until(() => basket.haveGet === 1, 'the basket');
  expect([TID_GOODS_2, TID_GOODS_1, IMM_43].map(count)).toEqual([
    before[0] + 8,
    before[1] + 5,
    before[2] + 2,
  ]);
  // Of the 100 jade held at first, 90 went for the basket.
  expect(count(JADE)).toBe(10);
  // Too little is left for another one.
  await game.press('bagList.1.actionBtn');
  expect([claims(), basket.haveGet]).toEqual([[], 1]);
  App.ui.closeAll();
});

it('keeps a paid drawer until its goods are chosen, and counts what was recharged', async () => {
  const chest = recordOf(optionalAlls[2]);
  const [drawer] = chest.bagList;
  const lounge = recordOf(optionalBuys[1]);
  // Holds while no earlier test has paid money; the sums below build on it.
  expect(App.playerVo.allRmb).toBe(0);
  await pay(drawer, 30);
  // The payment alone makes the drawer claimable, even with its slots still empty; that is why
  // isSelected is checked apart.
  expect([drawer.status, isSelected(drawer)]).toEqual([BagStatus.CLAIMABLE, false]);
  expect([Number(lounge.p1) > App.playerVo.allRmb, App.playerVo.allRmb]).toEqual([true, 30]);
  const [again] = recordOf(optionalBuys[4]).bagList;
  // The VIP grade of the role has cost 1.
  expect([again.status, again.haveFinish]).toEqual([BagStatus.CLAIMABLE, 1 + 30]);
  const before = count(IMM_43);
  SwitchHelps.openOptionalAllFrame(7);
  const frame = await game.until(() => App.ui.getUIById(UIConst.OPTIONAL_ALL) as TabFrame, 'the chests');
  await game.advance(500);
  // Tabs count from 0, so 2 is the chest of optionalAlls[2], the one just paid in.
  expect(frame.tabIndex).toBe(2);
  await game.press('bagList.0.actionBtn');
  await choose(0, 1, 2);
  await game.press('bagList.0.actionBtn');
  await game.until(() => drawer.status === BagStatus.DONE, 'the drawer');
  expect(count(IMM_43)).toBe(before + 6);
  frame.dispose();
});

it('lets gems that were taken stay on their places', async () => {
  const record = recordOf(optionalGem);
  await show('OptionalGemFrame');
  await game.press('bagList.0.slotList.0');
  await choose(2, 0);
  await game.press('bagList.0.actionBtn');
  await game.until(() => record.bagList[0].status === BagStatus.DONE, 'the gems');
  // The ids are one more than the places pressed: 2 and 0 became 3 and 1. They are still in the
  // record after the claim.
  expect(record.actData.p5).toMatchObject([
    { pos_: 3, pos_state_: 1 },
    { pos_: 1, pos_state_: 1 },
  ]);
  App.ui.closeAll();
});

it('opens gifts for all as players join, to those who have recharged enough', async () => {
  const record: FunnyVo = recordOf(groupPurchase);
  const { re } = App.funny.groupPurchaseInfo;
  expect(record.bagList.map(({ p1 }) => Number(p1) <= re)).toEqual([true, true, false, false, false]);
  // The states agree with the line above: the two tiers whose p1 is reached stand at 1, the others
  // at 0.
  expect(record.bagList.map(({ status }) => status)).toEqual([1, 1, 0, 0, 0]);
  await show('GroupPurchaseFrame');
  await game.press('tierList.3.getBtn');
  expect(App.ui.getUIById(UIConst.VIP)).toBeTruthy();
  App.ui.closeAll();
  await show('GroupPurchaseFrame');
  for (const tier of [0, 1]) {
    await game.press(`tierList.${tier}.getBtn`);
    await game.until(() => App.funny.groupPurchaseInfo[record.bagList[tier].id], 'a gift');
  }
  // Two tiers are taken and three not reached, so nothing is left to light the dot.
  expect(RedPointUtils.checkGroupPurchaseRedPoint()).toBe(false);
  App.ui.closeAll();
});

it('is decided by the first free bag whether a chest is lit', () => {
  const bag = (value: number, fields: object) => ({
    conditionList: [{ value, ...fields }],
    isExhausted: false,
  });
  // A record made by hand: its p1 of 50 is what recharge bags are measured against, so 50 passes
  // and 51 does not.
  const lit = (...bagList: object[]) =>
    RedPointUtils.checkOptionalAllVoRed({ isExist: true, p1: 50, bagList });
  // Jade bags compare with this: 201 fails, 200 passes. In the fourth case the free bag has status
  // 1 and settles the answer as false, though a claimable bag follows.
  App.playerVo.fjade = 200;
  expect([
    lit(bag(2, { p1: 201 }), bag(3, { p1: 51 })),
    lit(bag(2, { p1: 200 })),
    lit(bag(3, { p1: 50 })),
    lit({ ...bag(4, {}), status: 1 }, { ...bag(5, {}), status: 1 }),
    lit({ ...bag(5, {}), status: 1 }),
  ]).toEqual([false, true, true, false, true]);
  expect(recordOf(combine).isExist).toBe(true);
});

it('gives once for what was recharged once', async () => {
  const [again] = recordOf(optionalBuys[4]).bagList;
  const paid = again.haveFinish;
  FunnyMsgProxy.sendOptionalGemSel(again.id, { 1: 1, 2: 2 });
  FunnyMsgProxy.sendReceiveReward(again.id, 3);
  await game.advance(500);
  // The request carries a 3, yet one reward is given: progress falls from 31 to 1.
  expect([again.haveFinish, again.haveGet]).toEqual([paid - 30, 1]);
});

it('sends by mail what was paid for and not fetched, once', async () => {
  const lounge = recordOf(optionalBuys[1]);
  await pay(lounge.bagList[1], 68);
  // Puts the clock 60 seconds past the end of the run, so that endRuns finds it over.
  vi.spyOn(game.world.game.clock, 'second').mockReturnValue(lounge.endTime + 60);
  // The second round must add no mails; the exact list of two below would catch a repeat.
  for (let day = 0; day < 2; day++) endRuns(game.player, world.activities);
  vi.restoreAllMocks();
  const sent = mailBook(game.player).mails.filter(({ title }) => title === LEFT.title);
  const paidFor = [TID_STAR_1, ENCHANT_STONE, EUQIP_EVO].map((tid, place) => ({
    tid,
    count: [4, 6, 3][place],
  }));
  const mails = sent.map(({ goods }) => goods);
  expect(mails.filter(([first]) => first.tid === TID_STAR_1)).toEqual([paidFor, paidFor]);
  // 98 were recharged, which opens a chest with the same, and thrice another bag. One of these was fetched.
  expect(mails).toContainEqual([
    { tid: IMM_43, count: 12 },
    { tid: StaticData.IMM_47, count: 12 },
  ]);
});

it('tells who stays that more players have joined', async () => {
  // The number is copied out before the clock moves, since groupPurchaseInfo is worked out anew at
  // each read.
  const { re } = App.funny.groupPurchaseInfo;
  game.world.game.moveBy(2 * 3600_000);
  await game.advance(300);
  expect(App.funny.groupPurchaseInfo.re).toBeGreaterThan(re);
});
