/*
 * Builds small scenes from 100 by 100 bitmaps and checks which object lies under a point, and
 * which touch events follow in which order. The stage and `heard` are made anew before each test,
 * so nothing carries over. Where events are checked, listeners have to be added before the first
 * touch, since they write down what they hear as it happens.
 */
import { beforeEach, expect, test } from 'vitest';
import { Events } from '../events/index.ts';
import {
  Bitmap,
  Container,
  type DisplayObject,
  Rect,
  Shape,
  Stage,
  Texture,
  type TouchEvent,
} from './index.ts';

let stage: Stage;
let heard: string[];

beforeEach(() => {
  stage = new Stage({ maxTouches: 2 });
  heard = [];
});

/**
 * Later children lie above earlier ones, so the order of these calls decides what covers what.
 */
function add<T extends DisplayObject>(parent: Container, name: string, object: T, x = 0): T {
  object.name = name;
  object.x = x;
  return parent.addChild(object);
}

function picture(): Bitmap {
  return new Bitmap(Texture.from({ width: 100, height: 100 }));
}

const hit = (x = 50, y = 50) => stage.hitTest(x, y)?.name;

function note(...types: string[]) {
  for (const type of types) {
    // The stage itself listens, so this relies on the events bubbling up to it. The target is
    // still the object that was touched, and its name is what gets noted.
    stage.addEventListener(type, (event) => heard.push(`${type} ${(event.target as DisplayObject).name}`));
  }
}

// The point is always (50, 50). The square mask ends at 40 and so leaves it out. The circle of
// radius 60 has it within its bounds but not within its form: 50² + 50² is 5000, more than 60² =
// 3600.
test.each<[string, (parts: { below: Bitmap; group: Container; leaf: Bitmap }) => void, string]>([
  ['everything takes touches', () => {}, 'leaf'],
  [
    'an untouchable child leaves its container the target',
    ({ leaf }) => (leaf.touchEnabled = false),
    'group',
  ],
  [
    'a container that is no target lets touches through',
    ({ group, leaf }) => (group.touchEnabled = leaf.touchEnabled = false),
    'below',
  ],
  [
    'children of a container that is no target still are',
    ({ group }) => (group.touchEnabled = false),
    'leaf',
  ],
  ['without touch children the container is hit', ({ group }) => (group.touchChildren = false), 'group'],
  [
    'with neither, touches go through',
    ({ group }) => (group.touchChildren = group.touchEnabled = false),
    'below',
  ],
  ['the invisible take nothing', ({ leaf }) => (leaf.visible = false), 'below'],
  ['the transparent do', ({ leaf }) => (leaf.alpha = 0), 'leaf'],
  ['what a mask hides takes nothing', ({ group }) => (group.mask = new Rect(0, 0, 40, 40)), 'below'],
  [
    'a round mask hides its corners',
    ({ leaf }) => (leaf.mask = new Shape().fillCircle(0, 0, 60, 0)),
    'below',
  ],
])('%s', (_, change, target) => {
  const below = add(stage, 'below', picture());
  const group = add(stage, 'group', new Container());
  // The leaf joins the group while the argument is built, so `change` already finds the whole tree
  // in place.
  change({ below, group, leaf: add(group, 'leaf', picture()) });
  expect(hit()).toBe(target);
});

test('a tap begins and ends on the same object; else that object hears of the release', () => {
  add(stage, 'a', picture());
  add(stage, 'b', picture(), 100);
  note(
    Events.TOUCH_BEGIN,
    Events.TOUCH_MOVE,
    Events.TOUCH_END,
    Events.TOUCH_TAP,
    Events.TOUCH_RELEASE_OUTSIDE,
  );
  // Nothing is heard of this move: no finger is down and hover is off.
  stage.touch('move', 50, 50);
  stage.touch('begin', 50, 50);
  stage.touch('end', 60, 50);
  stage.touch('begin', 50, 50);
  // `b` covers 100 to 200, so the move and the end go to `b`. The touch began on `a`, which
  // therefore gets the release outside, and nobody gets a tap.
  stage.touch('move', 150, 50);
  stage.touch('end', 150, 50);
  expect(heard).toEqual([
    'touchBegin a',
    'touchEnd a',
    'touchTap a',
    'touchBegin a',
    'touchMove b',
    'touchEnd b',
    'touchReleaseOutside a',
  ]);
});

test('a finger that trembles over an edge still taps', () => {
  add(stage, 'a', picture());
  add(stage, 'b', picture(), 100);
  note(Events.TOUCH_TAP);
  // The finger comes down 2 before the edge of `a` and leaves 2 beyond it, on `b`. So short a way
  // still counts as a tap on `a`.
  stage.touch('begin', 98, 50);
  stage.touch('end', 102, 52);
  expect(heard).toEqual(['touchTap a']);
});

test('a drag or a call from outside ends the tap', () => {
  add(stage, 'a', picture());
  note(Events.TOUCH_CANCEL, Events.TOUCH_END, Events.TOUCH_TAP, Events.TOUCH_RELEASE_OUTSIDE);
  stage.touch('begin', 50, 50);
  // Refusing the tap cancels it for `a` at once, yet the finger stays known and its end is heard.
  // After a 'cancel' the touch is over, and the end that follows raises nothing.
  stage.refuseTap();
  stage.touch('end', 50, 50);
  stage.touch('begin', 50, 50);
  stage.touch('cancel', 50, 50);
  stage.touch('end', 50, 50);
  expect(heard).toEqual(['touchCancel a', 'touchEnd a', 'touchCancel a']);
});

test('a third finger is ignored', () => {
  add(stage, 'a', picture());
  note(Events.TOUCH_BEGIN);
  for (const id of [1, 2, 3]) stage.touch('begin', 50, 50, id);
  expect(heard).toHaveLength(2);
});

test('the mouse is heard once hover is on, by each object it enters', () => {
  const group = add(stage, 'group', new Container());
  const leaf = add(group, 'leaf', picture());
  for (const object of [group, leaf]) {
    for (const type of [Events.ROLL_OVER, Events.ROLL_OUT]) {
      // Each object notes its own name, not the target's, so the list shows that leaf and group
      // are both told, the leaf first.
      object.addEventListener(type, () => heard.push(`${type} ${object.name}`));
    }
  }
  stage.touch('move', 50, 50);
  stage.hoverEnabled = true;
  stage.touch('move', 50, 50);
  // Still within the leaf, so no second roll over.
  stage.touch('move', 51, 50);
  stage.touch('move', 300, 50);
  expect(heard).toEqual(['rollOver leaf', 'rollOver group', 'rollOut leaf', 'rollOut group']);
});

test('a finger taps an object where it is free, and what covers it where it is not', () => {
  const target = add(stage, 'target', picture());
  const cover = add(stage, 'cover', picture(), 20);
  const places: number[] = [];
  target.addEventListener(Events.TOUCH_TAP, (event: TouchEvent) => places.push(event.localX));
  // The cover starts at 20 and leaves 0 to 20 of the target free; the tap lands in the middle, at
  // 10. With the mask 0 to 10 is left, which gives 5.
  expect(stage.tap(target)).toBe(true);
  expect(places).toEqual([10]);
  target.mask = new Rect(0, 0, 10, 10);
  expect(stage.tap(target)).toBe(true);
  expect(places).toEqual([10, 5]);
  // Now the cover hides all of the target: the result is false and the target hears no third tap.
  cover.x = 0;
  expect(stage.tap(target)).toBe(false);
  expect(places).toHaveLength(2);
});
