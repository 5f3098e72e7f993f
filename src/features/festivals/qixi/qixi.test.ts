/*
 * Plays the festival through a started game: drawing, spending the coins, being short of jade, and
 * a win message that fits no slot. Each test starts from a fresh game with the dial open, and time
 * is advanced by hand so that the ring can finish before results are counted.
 */
import { beforeEach, expect, it } from 'vitest';
import type { FunnyShopItem } from '#activities/FunnyShopItem';
import type { FunnyShopView } from '#activities/FunnyShopView';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { startGame, type TestGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import { DIAL_FRAME } from './activities.ts';
import type { QixiDialFrame } from './QixiDialFrame.ts';
import type { QixiDialView } from './QixiDialView.ts';
import type { QixiShopFrame } from './QixiShopFrame.ts';
import { COIN } from './sample.ts';

const { TID_JADE_ID: JADE } = StaticData;

let game: TestGame;
let frame: QixiDialFrame;
let view: QixiDialView;
beforeEach(async () => {
  game = await startGame({ startAs: { day: 15, chapter: 60 } });
  // Enough for ten draws at 540, with 60 to spare.
  await game.hold(JADE, 600);
  await game.hold(COIN, 0);
  frame = await game.open<QixiDialFrame>(DIAL_FRAME);
  view = frame.currView as QixiDialView;
});

/**
 * Counts the result frames on the top layer, so a test must dispose of one before it counts the
 * next.
 */
const results = () => App.layer.topLayer.children.filter((one) => one instanceof TreasureResultFrame);

it('draws for jade, and the shop takes the coins that come with it', async () => {
  game.tap(view.tenBtn.drawBtn);
  await game.advance(4000);
  const [result] = results();
  // Ten draws bring 5 coins each, which makes 50.
  expect([result.goodsList.dataProvider?.length, heldCount(COIN), frame.coinTxt.text]).toEqual([
    10,
    50,
    '50',
  ]);
  result.dispose();

  // The last jade buys a draw, but no dot asks for it.
  await game.hold(JADE, 60);
  // Holding exactly the price of 60 is not more than the price, so the button gets no icon though
  // the draw goes through.
  expect(view.oneBtn.drawBtn.icon).toBeNull();
  game.tap(view.oneBtn.drawBtn);
  await game.advance(4000);
  expect([results().length, heldCount(COIN)]).toEqual([1, 55]);
  results()[0].dispose();

  const shop = await game.open<QixiShopFrame>(UIConst.QIXI_SHOP);
  await game.advance(300);
  const [ware] = (shop.currView as FunnyShopView).bagList?.children ?? [];
  // The first ware costs 10 coins, so 55 become 45.
  game.tap((ware as FunnyShopItem).buyBtn);
  await game.advance(500);
  expect([heldCount(COIN), shop.coinTxt.text]).toEqual([45, '45']);
});

it('leads to recharging who has too little jade', async () => {
  // One short of the price of a single draw.
  await game.hold(JADE, 59);
  // Emptied so that only messages caused by the tap are looked at.
  game.sent.length = 0;
  game.tap(view.oneBtn.drawBtn);
  expect(game.sent.map(([id]) => id)).not.toContain(Outgoing.FunnyMsgProxy.sendQixiDial);
});

it('leaves what no slot holds to the other lottery that shares the message', async () => {
  const [first] = view.machine.prizes;
  const news = (count: number) =>
    game.receive(Incoming.FunnyMsgProxy.parallelWon, { bagList: [{ tid: first.tid, count }] });
  // The right goods in a count that no slot offers must open no result.
  news(first.count + 1);
  await game.advance(3000);
  expect(results()).toHaveLength(0);
  news(first.count);
  await game.advance(3000);
  expect(results()).toHaveLength(1);
});
