/*
 * Checks that the panel starts hidden beside an unfolded bar, slides in when the bar folds, and
 * survives a change of mind halfway.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { startGame } from '#test/startGame';
import { EdgePanel } from './EdgePanel.ts';

it('is there while the top bar is folded away', async () => {
  const game = await startGame();
  const bar = { displayState: true };
  Object.defineProperty(App, 'topToolsBar', { value: bar, configurable: true });
  const panel = game.stage.addChild(GObj.create(EdgePanel));
  expect([panel.left, panel.visible]).toEqual([-130, false]);
  const turn = async (displayState: boolean, ms: number) => {
    // Set before the event goes out, because the panel reads the bar's state and not the value
    // sent along.
    bar.displayState = displayState;
    DispatcherManager.dispatch(GEvent.TOPTOOLBAR_STATUS, displayState);
    await game.advance(ms);
  };
  await turn(false, 500);
  expect([panel.left, panel.visible]).toEqual([0, true]);
  // After 100 of 400 ms the way out is broken off; its ending must not hide the panel later.
  await turn(true, 100);
  await turn(false, 500);
  expect([panel.left, panel.visible]).toEqual([0, true]);
  await turn(true, 500);
  expect([panel.left, panel.visible]).toEqual([-130, false]);
});
