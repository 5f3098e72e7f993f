/*
 * Plays claims through a running game: a tap on a plain button of an open screen, then a message
 * that raises the player's fjade, then a count of the flights in the top layer. `gain` sends the
 * new total, not the difference, so each call has to exceed the last to bring anything in.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { App } from '#core/App';
import { Incoming } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { Button, motion } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { BaseUI } from '#widgets/base/BaseUI';
import { GoodsFlight } from './GoodsFlight.ts';

const { initPlayerInfo } = Incoming.PlayerMsgProxy;

/** A screen that knows nothing of flights. */
class Gift extends BaseUI {
  readonly claimBtn = this.addChild(Object.assign(new Button(), { width: 120, height: 40, x: 20, y: 20 }));
}

let game: TestGame;
let gift: Gift;
const flights = () => App.layer.stageTopLayer.children.filter((view) => view instanceof GoodsFlight).length;
const gain = (fjade: number) => game.receive(initPlayerInfo, { fjade });

beforeEach(async () => {
  // Somebody looks.
  motion.isSeen = motion.isWanted = true;
  game = await startGame({ feature: { frames: { [UIConst.FREE_GIFT]: async () => Gift } } });
  App.ui.$enterMap(1);
  // The purse starts from 0; this sets it to 10 before any press, so that later totals are
  // measured from there.
  gain(10);
  gift = await game.open<Gift>(UIConst.FREE_GIFT);
});
afterEach(() => {
  motion.isSeen = motion.isWanted = false;
});

it('lets what a press brings in fly to its counter, and nothing else', async () => {
  gain(20);
  await game.advance(100);
  expect(flights()).toBe(0);
  game.tap(gift.claimBtn);
  gain(1020);
  await game.advance(100);
  // 1000 came in, but one kind shows five pictures at most. They start 40 ms after the message, so
  // 100 ms is enough.
  expect(flights()).toBe(5);
  // The same press brings nothing more.
  gain(1040);
  await game.advance(100);
  expect(flights()).toBe(5);
  await game.advance(1500);
  expect(flights()).toBe(0);
});

it('leaves the loot of the fight behind the screen where it falls', async () => {
  game.tap(gift.claimBtn);
  gain(1020);
  game.receive(Incoming.MapMsgProxy.mapDropGoods, []);
  await game.advance(100);
  expect(flights()).toBe(0);
  gain(2020);
  // The loot cleared what was gathered but not the press, which still answers for these 1000
  // within its 1500 ms.
  await game.advance(100);
  expect(flights()).toBe(5);
});

it('finishes when the screen closes meanwhile', async () => {
  game.tap(gift.claimBtn);
  gain(1020);
  await game.advance(200);
  App.ui.closeAll();
  await game.advance(100);
  App.ui.$enterMap(2, 0);
  await game.advance(2000);
  expect([flights(), game.warnings]).toEqual([0, []]);
});

it('leaves nothing behind for who wants less motion', async () => {
  motion.isWanted = false;
  game.tap(gift.claimBtn);
  gain(1020);
  await game.advance(100);
  expect(flights()).toBe(0);
});
