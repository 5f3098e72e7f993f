/*
 * Plays a drag away from a foe and checks that the player walks, that the foe keeps its life
 * meanwhile, and that the fight resumes on release.
 */
import { expect, test } from 'vitest';
import { App } from '#core/App';
import { Texture } from '#engine';
import { startGame } from '#test/startGame';
import { GamepadManager } from './GamepadManager.ts';

test('a finger on the map leads the player, and the fight waits for him', async () => {
  const game = await startGame();
  const { stage } = game;
  const pad = GamepadManager.instance;
  const [knob, base] = [40, 100].map((width) => Texture.from({ width, height: width }));
  pad.init(stage, knob, base);
  // The foe stands 100 to the right of the player.
  const foes = { id: 1, monsters: [{ id: 1, model: 'wolf', paths: [{ x: 1100, y: 1000 }] }] };
  App.scene.$enter({
    data: {
      mapId: 7001,
      w: 2000,
      h: 2000,
      role: { nodes: [{ id: 1, paths: [{ x: 1000, y: 1000 }] }] },
      nodes: { 1: foes },
    },
  });
  pad.enabled = true;
  const player = App.player.playerHandler!;
  const foe = () => player.selectedFoe?.data?.attr.lefthp;
  stage.touch('begin', 250, 470);
  // The finger leads left, at an angle of half a turn.
  stage.touch('move', 150, 470);
  await game.advance(1000);
  const [x, life] = [player.x, foe()];
  // The first point lies at 800, 200 ahead of 1000, so passing it takes a renewed path.
  expect(x).toBeLessThan(800);
  await game.advance(1000);
  expect([player.x < x, foe()]).toEqual([true, life]);
  stage.touch('end', 150, 470);
  await game.advance(3000);
  // Letting go clears the path, so he must not run on far.
  expect([player.x > x - 200, (foe() ?? 0) < (life ?? Number.POSITIVE_INFINITY)]).toEqual([true, true]);
});
