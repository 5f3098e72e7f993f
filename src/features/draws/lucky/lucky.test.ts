/*
 * Plays the lucky draw in a test game, from the tap on a button to the record, and lets its time
 * run out. Both tests start from the window opened in beforeEach.
 */
import { beforeEach, expect, it } from 'vitest';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { startGame, type TestGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import type { FunnyLuckyDrawFrame } from './FunnyLuckyDrawFrame.ts';

const BUTTON = StaticData.TID_CLOCK_29;

let game: TestGame;
let frame: FunnyLuckyDrawFrame;

// Day 4 is the first on which world.ts lets the mimic play, and ten buttons pay for exactly one
// draw of ten.
beforeEach(async () => {
  game = await startGame({ startAs: { day: 4, chapter: 60 } });
  await game.hold(BUTTON, 10);
  frame = await game.open<FunnyLuckyDrawFrame>(UIConst.LUCKYDRAW);
});

/**
 * Looked up at each call, as the result window isn't there until the light has stopped.
 */
const result = () => App.layer.topLayer.children.find((one) => one instanceof TreasureResultFrame);

it('shows what the server drew, wherever the light ends, and remembers it', async () => {
  game.tap(frame.tenBtn.drawBtn);
  await game.press('recordBtn');
  // The price is gone already, but the record doesn't open while the draw still runs.
  expect([heldCount(BUTTON), game.part('itemGroup')]).toEqual([0, undefined]);
  await game.advance(9000);
  const won = (result()?.goodsList.dataProvider?.source ?? []) as { tid: number; count: number }[];
  expect(won).toHaveLength(10);
  result()?.dispose();
  await game.press('recordBtn');
  const own = App.luckyDraw.personalRecord.flatMap((prize) => Object.entries(prize));
  const drawn = won.map(({ tid, count }) => [String(tid), count]);
  // Sorted, since the record may keep another order than the result.
  expect(own.sort()).toEqual(drawn.sort());
});

it('closes with its time', async () => {
  const { message606 } = Incoming.LuckyDrawMsgProxy;
  game.receive(message606, { endTime: App.clock.serverSecond + 3 });
  await game.advance(2000);
  expect(frame.disposed).toBe(false);
  await game.advance(3000);
  expect(frame.disposed).toBe(true);
});
