/*
 * Checks that movements change only an object's glance, while its real place, look and touch area
 * stay as they are. The clock is advanced by hand to run the tweens.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { clock } from '../clock/index.ts';
import { Container, Shape, Stage } from '../display/index.ts';
import { leavePicture, motion } from './index.ts';

const LOOK = { scale: 0.9, alpha: 0 };
let stage: Stage;

beforeEach(() => {
  // Both are false on Node, where there is no document, and nothing would move.
  motion.isSeen = motion.isWanted = true;
  stage = new Stage();
});
afterEach(() => {
  motion.isSeen = motion.isWanted = false;
  stage.dispose();
});

const box = () => new Shape().fillRect(0, 0, 40, 20, 0);
const lookOf = ({ glance: { x, scale, alpha } }: Shape) => [x, scale, alpha];

it('shows how something comes, while it stands there for everybody else', () => {
  const view = stage.addChild(Object.assign(box(), { x: 100 }));
  motion.come(view, { ...LOOK, x: 12 }, { ms: 100, delay: 50 });
  expect(lookOf(view)).toEqual([12, 0.9, 0]);
  expect([view.x, view.scaleX, view.alpha, stage.hitTest(101, 1)]).toEqual([100, 1, 1, view]);
  // The delay of 50 and the way of 100 are over by then.
  clock.advance(200);
  expect(lookOf(view)).toEqual([0, 1, 1]);
});

it('only hides what is not ready yet, for who wants less motion', () => {
  motion.isWanted = false;
  const [ready, late] = [stage.addChild(box()), stage.addChild(box())];
  motion.come(ready, LOOK, { ms: 1000 });
  motion.come(late, LOOK, { ms: 1000, delay: 50 });
  // Without a delay nothing happens at all; with one, the object is hidden until its 50 ms are
  // over and then appears at once.
  expect([lookOf(ready)[2], lookOf(late)[2]]).toEqual([1, 0]);
  clock.advance(100);
  expect(lookOf(late)).toEqual([0, 1, 1]);
});

it('shows how something goes that has gone, and takes no touch with it', () => {
  const layer = stage.addChild(new Container());
  const view = layer.addChild(Object.assign(box(), { x: 100 }));
  // Disposed first on purpose: the picture finds its stage through the layer, not through the
  // view.
  view.dispose();
  leavePicture(view, layer, LOOK, { ms: 100 });
  expect(layer.children.map(({ x }) => x)).toEqual([100]);
  expect(stage.hitTest(101, 1)).toBe(stage);
  clock.advance(200);
  expect(layer.numChildren).toBe(0);
});
