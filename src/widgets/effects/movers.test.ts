/*
 * Lets a light walk a ring and turns a carousel, in a started game whose time the tests advance.
 * The ring notes the arguments of each callback as a tuple, so whole walks can be compared; the
 * carousel gives each item a mock callBack, which shows who has acted.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Bitmap, Shape, Texture } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { BaseSunRotate } from './BaseSunRotate.ts';
import { BaseSunRotateItem } from './BaseSunRotateItem.ts';
import { BaseSunRotateVo } from './BaseSunRotateVo.ts';
import { TrundlePlugin } from './TrundlePlugin.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});

/** A ring of eight cells, and what it tells. */
function ring(): { light: TrundlePlugin; steps: unknown[][] } {
  const light = new TrundlePlugin();
  const steps: unknown[][] = [];
  light.maxIndex = 8;
  light.addCallBackFunction((...step) => steps.push(step));
  return { light, steps };
}

it('walks around a ring, one cell in each interval', async () => {
  const { light, steps } = ring();
  light.start(3, 1000);
  // This second start is ignored while the light moves, so the interval stays 1000 and 2100 ms
  // hold two steps. The callback made by start itself passes no third argument, hence the first
  // tuple of two.
  light.start(6, 1);
  await game.advance(2100);
  expect(steps).toEqual([
    [3, 2],
    [4, 3, false],
    [5, 4, false],
  ]);
  light.dir = TrundlePlugin.DIR_LEFT;
  await game.advance(6000);
  // Six more steps to the left, 4, 3, 2, 1, 0 and 7, cross the end of the ring.
  expect(steps.slice(-2)).toEqual([
    [0, 1, false],
    [7, 0, false],
  ]);
});

// A loop counts when the light returns to where the run began. Three loops of eight cells are 24
// steps; from 5 to 5 it has arrived then, from 2 to 5 it needs 3 more, which makes 27.
it.each([
  { from: 5, to: 5, steps: 24 },
  { from: 2, to: 5, steps: 27 },
])('runs three loops from $from and on to $to', async ({ from, to, steps: count }) => {
  const { light, steps } = ring();
  light.start(from, 1000);
  light.run(to, 3, 0);
  // Ignored, because the light runs already; goal and loops stay as they were.
  light.run(0, 9, 9);
  await game.advance(1000);
  // Leaves out the callback of start, which is no step.
  const run = steps.slice(1);
  expect([run.length, run.at(-1), light.runing]).toEqual([count, [to, (to + 7) % 8, true], false]);
  expect(run.filter(([, , finish]) => finish).length).toBe(1);
});

/** A carousel of 400 × 120 in the middle of the stage, its first item at the front. */
function carousel(count: number) {
  const sun = game.stage.addChild(new BaseSunRotate());
  const items = Array.from({ length: count }, () => {
    const item = new BaseSunRotateItem();
    item.addChild(new Bitmap(Texture.from({ width: 60, height: 80 })));
    return Object.assign(item, { width: 60, height: 80, callBack: vi.fn(), thisObj: game });
  });
  Object.assign(sun, { x: 50, y: 290 });
  sun.setRotateConf(new BaseSunRotateVo());
  sun.addItem(items);
  return { sun, items };
}
/**
 * Gives −1 while no item stands at the front. The y is rounded because it needn't be exactly 120.
 */
const inFront = (items: BaseSunRotateItem[]) => items.findIndex(({ y }) => Math.round(y) === 120);

it('stands the front item before the others, and keeps other things at their depth', () => {
  const { sun, items } = carousel(6);
  const figure = new Shape();
  sun.addCenterIndex([{ item: figure, fixIndex: 3 }]);
  expect(items[0].x).toBeCloseTo(200);
  expect([items[0].y, items[0].scaleX]).toEqual([120, 1.1]);
  expect(items[3].scaleX).toBeCloseTo(0.8);
  const behind = items.filter((item) => sun.getChildIndex(item) < sun.getChildIndex(figure));
  expect([behind.length, sun.children.at(-1)]).toEqual([3, items[0]]);
});

it('brings a tapped item to the front by the shorter way, where it acts', async () => {
  const { items } = carousel(4);
  game.tap(items[1]);
  await game.advance(200);
  expect([inFront(items), items.map(({ callBack }) => callBack.mock.calls.length)]).toEqual([
    1,
    [0, 1, 0, 0],
  ]);
  // A tap beside the items changes nothing.
  game.stage.touch('begin', 250, 390);
  game.stage.touch('end', 250, 390);
  await game.advance(200);
  expect(inFront(items)).toBe(1);
});

it('turns with the finger, glides after a fling, and comes to rest with an item at the front', async () => {
  const { items } = carousel(5);
  // The finger moves 80 in 50 ms: the first item follows at once from 200 to beyond 270, and after
  // the glide another one stands at the front without having acted.
  game.stage.touch('begin', 250, 340);
  await game.advance(50);
  game.stage.touch('move', 330, 340);
  expect(items[0].x).toBeGreaterThan(270);
  game.stage.touch('end', 330, 340);
  await game.advance(5000);
  expect(inFront(items)).toBeGreaterThan(0);
  expect(items.every(({ callBack }) => !callBack.mock.calls.length)).toBe(true);
});

it('turns by itself until it is stopped, also after a touch', async () => {
  const { sun, items } = carousel(3);
  const moves = async () => {
    const before = items[0].x;
    await game.advance(500);
    return items[0].x !== before;
  };
  sun.start();
  expect(await moves()).toBe(true);
  // The turning must be going on again 300 ms after a tap.
  game.tap(items[0]);
  await game.advance(300);
  expect(await moves()).toBe(true);
  sun.stop();
  sun.maxScaleItemToCenter();
  await game.advance(200);
  expect([await moves(), inFront(items) >= 0]).toEqual([false, true]);
});
