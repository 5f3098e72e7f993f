/*
 * Enters a boss map, leaves the game after five seconds, reloads it ten minutes later and fights
 * there again, which has to end with the window of a victory.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { FightingWinFrame } from '../../src/features/campaign/state/results/FightingWinFrame.ts';
import { startGame } from '../startGame.ts';
import { popup } from './eyes.ts';

const BOSS_MAP = 200_030;

it('a boss waits for a player who has closed the page in the middle of the fight', async () => {
  let game = await startGame({ startAs: { chapter: 30, level: 80 } });
  App.scene.watched = false;
  App.scene.enter(BOSS_MAP);
  await game.advance(5000);
  App.socket.leave();
  game.world.game.moveBy(600_000);

  game = await startGame({ reload: game });
  App.scene.watched = false;
  // The old fight is over, and the boss can be challenged anew.
  App.scene.enterWorld();
  await game.until(() => App.scene.mapId, 'the road');
  await game.advance(1000);
  // What the road has brought meanwhile.
  popup()?.dispose();
  App.scene.enter(BOSS_MAP);
  // Stops at the first popup, whichever it is, so one left over from the road would end the wait
  // too early.
  for (let second = 0; second < 90 && !popup(); second++) await game.advance(1000);
  expect(popup()).toBeInstanceOf(FightingWinFrame);
});
