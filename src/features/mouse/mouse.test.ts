/*
 * Checks the stage count and the opening of copies by plain calls, then plays the event through
 * the real views: a guard is beaten and the crumb he leaves pays for a turn of the wheel. All
 * tests share one game, and the last two build on each other, so their order matters.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { GoldenMouseLuck } from './GoldenMouseLuck.ts';
import type { GoldMouseFrame } from './GoldMouseFrame.ts';
import { CopyState } from './GoldMouseManager.ts';
import { placesIn, stageOf } from './rules.ts';
import { CRUMB } from './sample.ts';

let game: TestGame;
// The event's second day: two copies are open.
beforeAll(async () => {
  game = await startGame({ startAs: { day: 3, chapter: 60 } });
});

// Copy 3 with 4 cleared gives 10 * 2 + 4 = 24. Copy 5 with all 10 cleared is held at 40 + 9 = 49,
// the last stage there is.
it.each([
  [1, 0, 0],
  [3, 4, 24],
  [5, 10, 49],
])('copy %i with %i stages cleared stands at stage %i', (copy, cleared, stage) => {
  expect(stageOf(copy, cleared)).toBe(stage);
});

it('opens a copy each day, and to VIPs at once', () => {
  const states = () => [1, 2, 3, 4, 5].map((copy) => App.goldMouse.isCopyOpen(copy));
  const { CLOSED, OPEN } = CopyState;
  const { vipInfo } = App.vip;
  // Kept and put back at the end, because the later tests play on in the same game.
  const { vipGrade } = vipInfo;
  vipInfo.vipGrade = 0;
  expect(states()).toEqual([OPEN, OPEN, CLOSED, CLOSED, CLOSED]);
  // Grade 4 is just what copy 3 asks for, while copy 4 asks for 5 and stays closed.
  vipInfo.vipGrade = 4;
  expect(states()).toEqual([OPEN, OPEN, OPEN, CLOSED, CLOSED]);
  vipInfo.vipGrade = vipGrade;
});

/** Lets the game run until something has happened. */
async function run<T>(found: () => T | undefined | null | false, what: string): Promise<T> {
  // Gives up after 240 steps of 500. Any confirm button on the way is tapped, so that a dialog
  // does not hold up the game.
  for (let i = 0; i < 240 && !found(); i++) {
    await game.advance(500);
    const confirm = findPart(game.stage, 'confirmBtn');
    if (confirm) game.tap(confirm);
  }
  return game.until(found, what);
}

it('beats a guard on his map, who leaves crumbs', async () => {
  await game.open(UIConst.GOLDEN_MOUSE);
  await game.advance(500);
  game.tap('goBtn');
  await run(() => App.goldMouse.goldMousePveInfo[1] === 1, 'the victory');
  // One crumb is what copy 1 leaves per stage, and the price of one turn of its wheel.
  expect(App.goods.getGoodsCount(CRUMB)).toBe(1);
});

it('draws each prize of a wheel once', async () => {
  const frame = await run(() => App.ui.getUIById(UIConst.GOLDEN_MOUSE), 'the way back');
  await game.advance(2000);
  game.tap('goldenMouseBtn2');
  await game.until(() => findPart(game.stage, 'machine'), 'the wheels');
  await game.advance(500);
  const view = (frame as unknown as GoldMouseFrame).currView as unknown as GoldenMouseLuck;
  const shown = vi.spyOn(App.ui, 'pop');
  game.tap(view.goBtn);
  // The second tap falls into the running draw and must not draw another prize.
  game.tap(view.goBtn);
  await game.until(() => App.goldMouse.goldLuckInfo[1], 'the prize');
  const [place, ...others] = placesIn(App.goldMouse.goldLuckInfo[1]!);
  // The prize is already recorded, but the wheel must not show it as gone before it has stopped.
  expect([others.length, view.machine.itemsList[place].gone]).toEqual([0, false]);
  await run(() => shown.mock.calls.length, 'the end of the turn');
  expect(view.machine.itemsList[place].gone).toBe(true);
  // The single crumb from the fight is spent, so only one turn was paid.
  expect(App.goods.getGoodsCount(CRUMB)).toBe(0);
});
