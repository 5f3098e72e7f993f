/*
 * Plays the draw activity through the client against a started test game and reads the outcome
 * from what diveOf makes of App.funny.southRelicLotto. Both tests cut the connection on purpose,
 * so that the state they check afterwards is what the login brings back and not what the client
 * still remembered.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { StaticData } from '#core/tables/StaticData';
import { booksOf } from '#server/core/activityBook';
import { startGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import { diveOf } from './activities.ts';
import type { RozerLuckFrame } from './RozerLuckFrame.ts';
import type { RozerLuckView } from './RozerLuckView.ts';

const { GUI_XU_LUCK_COST: TICKET, TID_JADE_ID: JADE } = StaticData;

// The number of taps is open, since chance decides when the last prize of the layer comes; 300
// tickets pay for thirty taps of ten. A layer emptied by the first tap leaves 10 × 5 = 50 luck,
// too little for a gift, so the test may end before the gift is taken.
it('empties a layer, pays for luck, and opens the next layer for jade', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60 } });
  const frame = await game.open<RozerLuckFrame>('RozerLuckFrame');
  const view = frame.currView as unknown as RozerLuckView;
  const dive = () => diveOf(App.funny.southRelicLotto!);
  await game.hold(TICKET, 300);
  let draws = 0;
  while (!dive().isDone) {
    game.tap(view.tenBtn.drawBtn);
    await game.advance(3000);
    draws += 10;
    const results = App.layer.topLayer.children.filter((one) => one instanceof TreasureResultFrame);
    expect(results.flatMap(({ goodsList }) => goodsList.dataProvider?.length ?? 0)).toEqual([10]);
    results[0].dispose();
  }
  expect([App.funny.rozErLuckItemNum, dive().score]).toEqual([300 - draws, 5 * draws]);
  await game.loseConnection();
  expect(dive().isDone).toBe(true);

  await game.hold(JADE, 60);
  await game.press('unLockBtn');
  expect([dive().layer, dive().isDone, heldCount(JADE)]).toEqual([2, false, 0]);
  if (dive().score < 100) return;
  await game.press('getBtn');
  expect(dive().goal).toBe(200);
});

// With no draw on record, the time of the last one counts as 0 and lies before the start of the
// run. The login therefore turns layer 2 back into an open layer 1 and leaves the 30 luck alone.
it('lets those draw whose record says that the layer was empty before the run began', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60 } });
  await game.open('RozerLuckFrame');
  const book = booksOf(game.player.game).find(({ name }) => name === 'abyss')!;
  book.change(game.player, ({ act }) => Object.assign(act, { p1: 2, p3: 1, p4: 30 }));
  await game.loseConnection();
  const { layer, isDone, score } = diveOf(App.funny.southRelicLotto!);
  expect([layer, isDone, score]).toEqual([1, false, 30]);
});
