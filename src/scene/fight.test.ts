import { expect, test } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { clock, type ListenerList } from '#engine';
import { startGame } from '#test/startGame';
import { rolls } from './battle/rolls.ts';
import type { MapData } from './MapData.ts';

const SECONDS = 60;

/** Where the player is after a minute on a chapter's map, and how much life was left when there was least. */
async function fight(seed: number, watched = false) {
  await startGame();
  App.scene.watched = watched;
  Object.assign(App.player.playerAttrsInfo, { atk: 200, atkmax: 300, hp: 1e6, hit: 100, def: 20 });
  rolls.seed = seed;
  App.scene.$enter({ data: chapterMap(100_001) as MapData });
  const player = App.player.playerHandler!;
  let life = 1e6;
  for (let second = 0; second < SECONDS; second++) {
    clock.advance(1000);
    life = Math.min(life, player.data!.attr.lefthp);
  }
  return { x: player.x, y: player.y, life };
}

test('a fight comes out the same for the same seed, whether somebody looks or not', async () => {
  const first = await fight(7);
  expect(first.life).toBeLessThan(1e6);
  expect(await fight(7)).toEqual(first);
  expect(await fight(7, true)).toEqual(first);
  expect(await fight(8)).not.toEqual(first);
});

/** How many are called on every frame. */
const callbacks = (list: string) => (Reflect.get(App.enterFrame, list) as ListenerList<never>).length;

test('a map that was left leaves nothing behind', async () => {
  const game = await startGame();
  // The bars come in their own time, and count too.
  await game.advance(5000);
  const data = chapterMap(100_001) as MapData;
  const visit = () => {
    App.scene.$enter({ data });
    clock.advance(3000);
    App.scene.$enter({ data: { ...data, nodes: {}, role: {} } });
    return [callbacks('main'), callbacks('second'), App.scene.scene?.parent?.numChildren ?? 0];
  };
  const visits = Array.from({ length: 12 }, visit);
  // An effect may be running at either moment. What a map leaves behind adds up with each visit.
  const [first, last] = [visits[1], visits[11]];
  for (const [i, count] of last.entries()) expect(count - first[i]).toBeLessThan(3);
});
