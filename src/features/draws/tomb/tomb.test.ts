/*
 * Plays one run of the tomb from the client's side against the game's world: a refused draw, the
 * choice of three prizes, a free draw, a paid one, and the boxes before and after the end. The
 * steps build on each other, since the counts of keys and draws carry over from one to the next.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { startGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import { nichesOf, tombBoxes } from './activities.ts';
import type { TreasureTombFrame } from './TreasureTombFrame.ts';
import type { TreasureTombView } from './TreasureTombView.ts';

/**
 * The same number as KEY in world.ts, where it is the price of a draw.
 */
const KEY = 318801601;

// Day 10 lies within a run that starts on day 7 and lasts five days, before its last day, on which
// nothing can be drawn.
it('asks for the best prizes first, then gives what stands in the niches', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60 } });
  const frame = await game.open<TreasureTombFrame>('TreasureTombFrame');
  const view = frame.currView as unknown as TreasureTombView;
  await game.hold(KEY, 9);
  game.tap(view.oneBtn.drawBtn);
  // With the three best niches still empty, the tap must not send this message.
  expect(game.sent.filter(([id]) => id === 30223)).toEqual([]);

  // The middle of the burial chamber.
  game.tap(view.machine.itemsList[0]);
  await game.advance(300);
  // The best tier offers six goods, so these three indexes exist, and three picks fill its three
  // niches.
  for (const index of [0, 2, 5]) await game.press(`itemList.${index}`);
  await game.press('receiveBtn');
  await game.press('closeBtn');
  const record = App.funny.treasureTombList[0];
  const niches = nichesOf(record).map(({ goods }) => goods?.tid);
  expect([niches.length, niches.includes(undefined)]).toEqual([15, false]);

  // Reads the prizes out of the result frames and then disposes of them; a frame left open would
  // be counted again by the next call.
  async function draw(button: 'oneBtn' | 'tenBtn') {
    game.tap(view[button].drawBtn);
    await game.advance(4000);
    const results = App.layer.topLayer.children.filter((one) => one instanceof TreasureResultFrame);
    const won = results.flatMap(({ goodsList }) => goodsList.dataProvider?.source as { tid: number }[]);
    for (const one of results) one.dispose();
    return won.map(({ tid }) => tid);
  }
  // The first ones cost nothing.
  const first = await draw('oneBtn');
  // A free draw leaves all nine keys.
  expect([first.length, niches.includes(first[0]), heldCount(KEY)]).toEqual([1, true, 9]);
  // One free draw is left, but ten at once still cost nine keys: 9 - 9 = 0.
  expect([(await draw('tenBtn')).length, heldCount(KEY)]).toEqual([10, 0]);

  // Eleven draws have passed the boxes at 3 and 10. The first one brings a single key; the second
  // stays closed for the steps after the end.
  await game.press('stepBox.boxBtn');
  expect(heldCount(KEY)).toBe(1);

  await game.press('recordBtn');
  expect(App.funny.treasureTombRecord?.tlist).toHaveLength(11);

  // One minute past the end, turned from seconds into milliseconds.
  game.world.game.moveBy((record.endTime - App.clock.serverSecond + 60) * 1000);
  await game.advance(300);
  const [boxes] = App.funny.running(tombBoxes);
  expect([boxes.isExpired, boxes.bagList[1].status]).toEqual([true, 1]);
  PlayerMsgProxy.sendGetActReward(boxes.bagList[1].id);
  await game.advance(300);
  expect(boxes.bagList[1].status).toBe(2);
});
