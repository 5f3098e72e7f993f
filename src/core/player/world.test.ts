/*
 * Plays a fight on a started game and checks that its lesson reaches the client.
 */
import { expect, it } from 'vitest';
import { Deed, deed } from '#server/core/deed';
import { startGame } from '#test/startGame';
import { App } from '../App.ts';

it('raises the level with the foes that fall', async () => {
  const game = await startGame({ startAs: { level: 3 } });
  expect([App.playerVo.grade, App.playerVo.gp]).toEqual([3, 305]);
  const power = App.player.totalCap;
  deed(game.player, Deed.KILL, 12);
  await game.advance(100);
  // 12 foes of chapter 1 teach 12 * (20 + 8) = 336, and 305 + 336 = 641.
  expect([App.playerVo.grade, App.playerVo.gp]).toEqual([4, 641]);
  expect(App.player.totalCap).toBeGreaterThan(power);
});
