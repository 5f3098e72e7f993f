/*
 * Runs the battle actions through `BattleAction.do` on a started game, with the engine's clock
 * moved by hand, and checks where views and the map stand after each frame. `walk` records the
 * path of a view and `shake` the offsets of the scene, both until the end callback fires. The
 * expected numbers follow from the easings, speeds and frame limits of the action classes, so a
 * change to those constants shows up here.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { Container, clock, DisplayObject } from '#engine';
import { startGame } from '#test/startGame';
import { ActionConst } from '../../ActionConst.ts';
import { UnseenView } from '../../AvatarView.ts';
import { BattleAction } from '../../BattleAction.ts';

// Shakes need a current scene, and entering a map gives them one.
beforeEach(async () => {
  await startGame();
  App.scene.$enter({ data: { mapId: 7001, w: 4000, h: 4000 } });
});

/**
 * The extra hundredth of a millisecond keeps rounding from leaving the clock just short of the
 * last frame.
 */
const frames = (count: number) => clock.advance((count * 1000) / clock.frameRate + 0.01);

/** Where a view stands after each frame until its action ends. */
function walk(type: number, from: [number, number], to: [number, number], data?: unknown, most = 2000) {
  const view = new Container();
  [view.x, view.y] = from;
  let over = false;
  const end = () => {
    over = true;
  };
  BattleAction.do(type, view, ...to, end, null, data);
  const places: { x: number; y: number }[] = [];
  // The limit stops an action that never ends from hanging the test; the checks on its last place
  // then decide.
  while (!over && places.length < most) {
    frames(1);
    places.push({ x: view.x, y: view.y });
  }
  return places;
}

const { REPEL, JUMP, SPRINT, FLASH, DIE, SLOW_DOWN, SPEED_UP, MOVE } = ActionConst;

// Count and place come from the easing. A repel leaves 0.7 of the way each frame, so 100 pixels
// shrink to about 2 after 11 frames, where the step falls below 1. The sprint leaves 0.9 and is
// cut off at 40 frames, with 14.8 of 1000 pixels to go. The flash needs three steps of 24 for 60
// pixels.
test.each([
  ['a repel arrives early', REPEL, [0, 0], [100, 0], undefined, 11, 98, 0],
  ['a sprint over a long way gives up near the target', SPRINT, [0, 0], [1000, 0], undefined, 40, 985.2, 0],
  ['a flash passes the target by less than a step', FLASH, [0, 0], [60, 0], undefined, 3, 72, 0],
  ['a flash to where one stands ends at once', FLASH, [50, 50], [50, 50], undefined, 1, 50, 50],
  ['a walk at a speed of its own', MOVE, [0, 0], [12, 0], 5, 3, 15, 0],
  ['slowing down from the right', SLOW_DOWN, [100, 0], [0, 0], undefined, 51, 24.0, 0],
  ['slowing down from the left', SLOW_DOWN, [-100, 0], [0, 0], undefined, 51, -24.0, 0],
] as const)('%s', (_name, type, from, to, data, count, x, y) => {
  const places = walk(type, [...from], [...to], data);
  expect(places.length).toBe(count);
  expect(places.at(-1)?.x).toBeCloseTo(x, 0);
  expect(places.at(-1)?.y).toBeCloseTo(y, 0);
});

test.each([1200, 1201, 1202, 3000])('speeding up from %i pixels away arrives', (way) => {
  for (const wholePixels of [false, true]) {
    DisplayObject.wholePixels = wholePixels;
    try {
      const places = walk(SPEED_UP, [0, 0], [way, 0]);
      expect(Math.abs(way - places.at(-1)!.x)).toBeLessThan(16);
    } finally {
      DisplayObject.wholePixels = false;
    }
  }
});

// The height is counted from the start at y 300. The top lies 30 above the higher end, so a jump
// up to 200 climbs to 170, which is 130.
test.each([
  ['level', 300, 30, 0.2],
  ['down', 400, 30, 0.4],
  ['up', 200, 130, 0.2],
] as const)('a jump %s flies in an arc', (_name, ty, height, share) => {
  const places = walk(JUMP, [0, 300], [200, ty]);
  const top = places.reduce((high, place) => (place.y < high.y ? place : high));
  // Whole frames miss the exact top: the level jump reaches about 27.6 of its 30 pixels.
  expect(300 - top.y).toBeGreaterThan(height - 10);
  expect(300 - top.y).toBeLessThan(height + 1);
  expect(top.x / 200).toBeCloseTo(share, 1);
  expect(Math.abs(places.at(-1)!.x - 200)).toBeLessThan(12);
  expect(Math.abs(places.at(-1)!.y - ty)).toBeLessThan(20);
});

test('a rider jumps without the mount, and has it back even when the map ends', () => {
  const told: string[] = [];
  class Rider extends UnseenView {
    override hideMount = () => told.push('off');
    override showMount = () => told.push('on');
  }
  BattleAction.do(JUMP, new Rider(), 300, 0);
  frames(3);
  // Entering another map cuts the jump off, and the mount returns through `recycle`, not through a
  // landing.
  App.scene.$enter({ data: { mapId: 7002, w: 2000, h: 2000 } });
  expect(told).toEqual(['off', 'on']);
});

test('the dead slide away, then fade', () => {
  const view = new Container();
  let over = false;
  BattleAction.do(DIE, view, 90, 0, () => {
    over = true;
  });
  frames(2);
  // The slide starts in frame 3, so nothing has moved yet.
  expect([view.x, view.alpha]).toEqual([0, 1]);
  frames(38);
  expect(view.x).toBeCloseTo(90, 2);
  expect(view.alpha).toBe(1);
  frames(9);
  // Frames 41 to 49 have faded it nine times, and the action still runs.
  expect([over, view.alpha]).toEqual([false, expect.closeTo(0.1)]);
  frames(1);
  expect(over).toBe(true);
});

describe('a shake', () => {
  /** The ways that the map moves, frame by frame. */
  function shake(type: number, range: number, delay = 0, length?: number) {
    const scene = App.scene.scene!;
    const home = { x: scene.x, y: scene.y };
    let over = false;
    // A shake has no view: the range goes in place of the target's x, and the delay in place of
    // its y.
    BattleAction.do(
      type,
      null,
      range,
      delay,
      () => {
        over = true;
      },
      null,
      length,
    );
    const places: string[] = [];
    for (let frame = 0; !over && frame < 500; frame++) {
      frames(1);
      places.push(`${scene.x - home.x},${scene.y - home.y}`);
    }
    return places;
  }

  test('goes there and back an even number of times, after its delay', () => {
    const places = shake(ActionConst.SHAKE, 4, 100, 264);
    // Keeps only the places that differ from the one before; the first has none before it and is
    // dropped, which is harmless while the delay lasts.
    const moves = places.filter((place, index) => index && place !== places[index - 1]);
    expect(moves).toEqual(['4,4', '0,0', '4,4', '0,0']);
    expect(places.findIndex((place) => place !== '0,0')).toBeGreaterThan(5);
  });

  test('that is strong has three rounds with pauses', () => {
    const range = StaticData.SHAKE_BIG_RANKE;
    const places = shake(ActionConst.BIG_SHAKE, 4);
    // The moves of a round add up to 0 on both axes, so its fourth place is home again. The fifth
    // is the pause.
    expect(places.slice(0, 5)).toEqual([`${range},${-range}`, `${range},0`, `0,${-range}`, '0,0', '0,0']);
    // This place comes up once a round, so it counts the rounds.
    expect(places.filter((place) => place === `${range},0`)).toHaveLength(3);
    expect(places.at(-1)).toBe('0,0');
  });

  test('that is ended early leaves the map in its place', () => {
    const scene = App.scene.scene!;
    const { x } = scene;
    const action = BattleAction.do(ActionConst.SHAKE, null, 4, 0);
    // A shake moves only every second frame, so this is its first move.
    frames(2);
    expect(scene.x).toBe(x + 4);
    action.dispose();
    expect(scene.x).toBe(x);
  });
});
