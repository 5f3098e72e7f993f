/*
 * Plays the river page in a test game: the free draw, a charge that earns more, a batch of tens
 * through the popup, and a request for too many. The steps build on one another, since each starts
 * from the draws that the one before has left.
 */
import { beforeAll, expect, it } from 'vitest';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { Deed, deed } from '#server/core/deed';
import { startGame, type TestGame } from '#test/startGame';
import type { FunnyFrame } from '../../events/hall/FunnyFrame.ts';
import { CARNIVAL, river } from './activities.ts';
import type { RechargeTreasureView } from './RechargeTreasureView.ts';

let game: TestGame;
let view: RechargeTreasureView;
beforeAll(async () => {
  game = await startGame({ startAs: { day: 5, chapter: 60 } });
  const frame = await game.open<FunnyFrame>(UIConst.FUNNY, river.type, true, CARNIVAL);
  view = frame.currView as RechargeTreasureView;
});

it('gives the first draw for nothing, the others for what was recharged, and tens of them at once', async () => {
  const { draws } = view;
  expect([draws.drawsLeft, view.record?.isProcessing]).toEqual([1, true]);
  game.tap(view.tenBtn.drawBtn);
  expect(game.part('sizeSelector')).toBeUndefined();

  // A draw on the river costs 6, so 216 earns 36 draws, and the free one makes 37.
  deed(game.player, Deed.CHARGE, 36 * 6);
  await game.advance(300);
  expect([draws.drawsLeft, draws.charge, draws.canReceiveStageBox]).toEqual([37, 216, true]);
  game.tap(view.tenBtn.drawBtn);
  expect([game.textOf('maxCountTxt'), game.textOf('sizeSelector.countInput')]).toEqual([
    expect.stringContaining('37'),
    '30',
  ]);
  await game.press('okBtn');
  // The free draw is among the thirty, so 29 are paid for: 216 - 174 = 42, which is 7 × 6.
  expect([draws.drawsLeft, draws.score]).toEqual([7, 7 * 6]);
  await game.advance(12_000);
  expect(view.oneBtn.drawBtn.enabled).toBe(true);

  // Another one than the player has is refused.
  view.confirmLottery(8);
  // The same charge counts for the carousel at 10 a draw: 21 earned and one free.
  expect([draws.drawsLeft, App.funny.rechargeTurntableData.drawsLeft]).toEqual([7, 22]);
});
