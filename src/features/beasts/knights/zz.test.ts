/*
 * Starts a fresh game at each of six chapters and prints one line per chapter with power figures
 * from several sources side by side. It expects nothing of the numbers, which are there to be
 * read.
 */
import { test } from 'vitest';
import { attributesOf } from '#server/core/records';
import { startGame } from '#test/startGame';
import knightsWorld from './world.ts';
import ancestorsWorld from '../ancestors/world.ts';
import { attributesAt, partsOf } from '#core/growth/attributes';
import { knights } from './world.ts';
import { collLevels, diffLevels, knightLevels } from './growth.ts';
test('x', async () => {
  for (const chapter of [26, 40, 60, 100, 200, 300]) {
    const game = await startGame({ startAs: { chapter } });
    const p = game.player;
    // Adds up p1 over the parts of one growth at the player's present grade; a part without
    // attributes counts as 0.
    const of = (g: any) => Math.round(partsOf(g).reduce((s, c) => s + (attributesAt(g, c, g.grade(knights(p), c))?.p1 as number ?? 0), 0));
    console.log('ZZ', chapter, attributesOf(p).cap, attributesOf(p).atk, knightsWorld.attributes!(p).cap, knightsWorld.attributes!(p).atk, ancestorsWorld.attributes!(p).cap, of(knightLevels), of(collLevels), of(diffLevels));
  }
});
