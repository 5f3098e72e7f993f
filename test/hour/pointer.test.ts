/*
 * Plays a new role in rounds of one second and taps whatever askedFor finds, if canReach agrees,
 * until the task bar has its automatic tasks selected.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { TaskBar } from '#hud/task/TaskBar';
import { startGame } from '../startGame.ts';
import { loadAllCode } from './allCode.ts';
import { askedFor, canReach } from './eyes.ts';

const MINUTES = 6;

it('leads somebody who only follows the pointer from the dream to tasks that run by themselves', async () => {
  const game = await startGame({ startAs: {}, isNew: true });
  await loadAllCode();
  App.scene.watched = false;
  App.scene.enterWorld();
  // Gives up after 360 rounds, and the expectation below then fails.
  for (let second = 0; second < 60 * MINUTES && !TaskBar.instance.autoTaskSelected; second++) {
    await game.advance(1000);
    game.stage.layoutNow();
    const target = askedFor(game.stage);
    if (target && canReach(game.stage, target)) game.stage.tap(target);
  }
  expect(TaskBar.instance.autoTaskSelected).toBe(true);
});
