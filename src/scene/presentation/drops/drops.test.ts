/*
 * Runs goods through their life on a started game whose clock the tests move by hand: fall, lie,
 * get picked up, or vanish with the map. Each test begins on a newly entered map. DropAction makes
 * the views or refuses to, and `lying` finds those that are still among the children of the avatar
 * layers.
 */
import { beforeEach, expect, it } from 'vitest';
import { App } from '#core/App';
import type { Container } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { DropAction } from '../DropAction.ts';
import type { DropView } from './DropView.ts';
import { MapItem } from './MapItem.ts';

const COINS = 100_101_401;
const JADE = 101_201_601;

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
});

const lying = () =>
  App.avatarLayer.children
    .flatMap((layer) => (layer as Container).children)
    .filter((view) => view instanceof MapItem);

it('falls where it is told, lies there, and flies to whoever picks it up', async () => {
  const drop = DropAction.delayDo(COINS, 5, 300, 220, 340, 310, 200, 1) as DropView;
  expect(drop.visible).toBe(false);
  // Long enough for the wait and the fall, so that it must have come to rest at 340, 310.
  await game.advance(1500);
  expect(drop).toMatchObject({ visible: true, x: 340, y: 310 });
  await game.advance(60_000);
  expect(lying()).toEqual([drop]);
  drop.inBag(100, 100);
  await game.advance(300);
  // Still on its way to 100, 100; the view leaves the layer when the flight ends.
  expect(drop.x).toBeLessThan(340);
  await game.advance(1000);
  expect(lying()).toEqual([]);

  const next = DropAction.do(JADE, 1, 0, 0, 10, 10) as DropView;
  // The same object comes back with a new id, so a reference kept after the pick-up may show other
  // goods.
  expect([next === drop, next.id]).toEqual([true, JADE]);
});

it('leaves nothing of goods that nobody knows, and nothing on the next map', async () => {
  expect(DropAction.do(0, 1, 0, 0, 10, 10)).toBeNull();
  DropAction.do(5, 1, 0, 0, 10, 10)?.inBag(0, 0);
  expect(lying()).toEqual([]);

  const drop = DropAction.do(COINS, 1, 0, 0, 10, 10);
  App.scene.$enter({ data: { mapId: 7002, w: 2000, h: 2000 } });
  expect(lying()).toEqual([]);
  // Whoever still holds it may let it fly; there is nothing to see.
  drop?.inBag(0, 0);
  expect(lying()).toEqual([]);
});

it('can lie still', async () => {
  const item = new MapItem();
  item.start(COINS, 1, 50, 60, 200, 200);
  await game.advance(2000);
  expect([lying(), item.x, item.y]).toEqual([[item], 50, 60]);
  item.recycle();
  // A recycled item can be started again, but goods that nobody knows must not put it back on the
  // map.
  item.start(5, 1, 50, 60, 200, 200);
  expect(lying()).toEqual([]);
});
