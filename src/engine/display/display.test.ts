/*
 * Exercises the display tree without a renderer: the tests build objects, change them, and read
 * back events, sizes, positions or the PixiJS nodes beneath. Constraints take effect when
 * `layoutNow` is called or a frame of the clock passes, so a test has to bring about one of them
 * before it reads the result. The clock and `DisplayObject.wholePixels` are shared, so what one
 * test leaves there also holds for those after it.
 */
import { expect, test } from 'vitest';
import { clock } from '../clock/index.ts';
import { Events } from '../events/index.ts';
import { Bitmap, Container, DisplayObject, Point, Rect, Shape, Stage, Texture } from './index.ts';

function box(width: number, height: number, x = 0, y = 0): Shape {
  const shape = new Shape().fillRect(0, 0, width, height, 0);
  shape.x = x;
  shape.y = y;
  return shape;
}

test('all below an object hear that it comes and goes, and can still reach the stage as it goes', () => {
  const stage = new Stage();
  const group = new Container();
  const leaf = group.addChild(box(1, 1));
  const heard: string[] = [];
  for (const [name, object] of Object.entries({ group, leaf })) {
    object.addEventListener(Events.ADDED_TO_STAGE, () => heard.push(`+${name}`));
    object.addEventListener(Events.REMOVED_FROM_STAGE, () =>
      heard.push(`-${name} ${object.stage === stage}`),
    );
  }
  stage.addChild(group);
  stage.addChild(box(1, 1));
  // This and the next line only move the group within its parent, which must be heard neither as
  // leaving nor as coming.
  stage.addChild(group);
  stage.setChildIndex(group, 0);
  expect(heard).toEqual(['+group', '+leaf']);
  stage.removeChild(group);
  expect(heard).toEqual(['+group', '+leaf', '-group true', '-leaf true']);
  expect([group.stage, leaf.stage]).toEqual([null, null]);
});

test('a listener may put an object back while it leaves', () => {
  const stage = new Stage();
  const group = new Container();
  const leaf = group.addChild(box(1, 1));
  stage.addChild(group);
  // Runs in the middle of the removal: the outer call must not afterwards clear the parent and
  // stage that this inner one has set.
  group.once(Events.REMOVED_FROM_STAGE, () => stage.addChild(group));
  stage.removeChild(group);
  expect([group.parent, group.stage, leaf.stage]).toEqual([stage, stage, stage]);
});

test('points travel through anchors, scales, mirrors and turns', () => {
  const stage = new Stage();
  const group = stage.addChild(new Container());
  Object.assign(group, { x: 100, y: 50, rotation: 90 + 720, scaleX: 2 });
  const leaf = group.addChild(box(10, 10));
  Object.assign(leaf, { x: 5, anchorX: 10, scaleX: -1 });
  // The leaf's origin lies 10 before its anchor; mirrored and moved by 5 it is at 15 in the group.
  // Doubled that is 30, and the quarter turn points it down: x stays 100, y is 50 + 30 = 80.
  const point = leaf.localToGlobal(0, 0);
  expect(point.x).toBeCloseTo(100);
  expect(point.y).toBeCloseTo(80);
  const back = leaf.globalToLocal(point.x, point.y, new Point(9, 9));
  expect(back.x).toBeCloseTo(0);
  expect(back.y).toBeCloseTo(0);
  // Reads back as written, not brought down to 90.
  expect(group.rotation).toBe(810);
  const bounds = leaf.getBoundsIn(stage);
  expect([bounds.x, bounds.y, bounds.width, bounds.height].map(Math.round)).toEqual([90, 60, 10, 20]);
});

test('sizes: what was written, else what the content needs; a written size stretches a picture', () => {
  const bitmap = new Bitmap();
  expect([bitmap.width, bitmap.height]).toEqual([0, 0]);
  bitmap.texture = Texture.from({ width: 40, height: 20 });
  expect([bitmap.width, bitmap.height]).toEqual([40, 20]);
  bitmap.width = 80;
  bitmap.scaleX = 0.5;
  // The written width is the one before scaling: 80 at a scale of 0.5 gives a node of 40.
  expect([bitmap.width, bitmap.node.width]).toEqual([80, 40]);
  bitmap.texture = Texture.from({ width: 10, height: 5 });
  expect([bitmap.width, bitmap.height, bitmap.node.width]).toEqual([80, 5, 40]);
  // NaN takes the written width back, so the texture's own 10 counts again.
  bitmap.width = Number.NaN;
  expect(bitmap.width).toBe(10);
});

test('a container measures its children, and constraints hold against the sizes of both', () => {
  const stage = new Stage();
  const frame = stage.addChild(new Container());
  frame.horizontalCenter = 0;
  frame.bottom = 20;
  const body = frame.addChild(box(100, 50));
  const badge = frame.addChild(box(10, 10));
  badge.right = 5;
  const line = frame.addChild(box(1, 2));
  line.left = line.right = 10;
  line.anchorX = 3;
  stage.layoutNow();
  // The body decides the width, as the badge asks for only 10 + 5 and the line for 10 + 1 + 10. On
  // a stage of 496 by 880, x is (496 - 100) / 2 = 198 and y is 880 - 50 - 20 = 810.
  expect([frame.width, frame.x, frame.y]).toEqual([100, 198, 810]);
  // The badge begins at 100 - 10 - 5 = 85. The line gets 100 - 10 - 10 = 80, and its x is the left
  // edge 10 plus the anchor 3.
  expect([badge.x, line.width, line.x]).toEqual([85, 80, 13]);

  body.width = 200;
  stage.resize(600, 900);
  // No `layoutNow` here: the frame has to do the layout.
  clock.advance(20);
  expect([frame.width, frame.x, frame.y]).toEqual([200, 200, 830]);
  expect([badge.x, line.width]).toEqual([185, 180]);

  line.right = undefined;
  line.percentWidth = 50;
  line.maxWidth = 60;
  stage.layoutNow();
  // Half of 200 would be 100, but `maxWidth` holds it at 60.
  expect(line.width).toBe(60);
  expect(line.percentHeight).toBeUndefined();
});

test('a container tells of a new size once', () => {
  const stage = new Stage();
  const group = stage.addChild(new Container());
  const sizes: number[] = [];
  group.addEventListener(Events.RESIZE, () => sizes.push(group.width));
  const child = group.addChild(box(10, 10));
  stage.layoutNow();
  child.x = 5;
  child.x = 7;
  stage.layoutNow();
  stage.layoutNow();
  // Both moves fall into one layout, which gives 7 + 10 = 17; the last layout finds nothing new
  // and stays silent.
  expect(sizes).toEqual([10, 17]);
});

test('the stage tells of a new size at once, and once', () => {
  const stage = new Stage();
  const sizes: number[] = [];
  stage.addEventListener(Events.RESIZE, () => sizes.push(stage.stageWidth));
  stage.layoutNow();
  stage.resize(600, 880);
  stage.layoutNow();
  expect(sizes).toEqual([600]);
});

test('desktop positions are cut toward zero', () => {
  const bitmap = new Bitmap();
  DisplayObject.wholePixels = true;
  bitmap.x = 3.9;
  bitmap.y = -3.9;
  // Reset before the expectation, since a failing one would skip whatever follows it.
  DisplayObject.wholePixels = false;
  expect([bitmap.x, bitmap.y]).toEqual([3, -3]);
});

test('objects hear each frame wherever they are, until they are disposed', () => {
  const bitmap = new Bitmap();
  let frames = 0;
  bitmap.addEventListener(Events.ENTER_FRAME, () => frames++);
  clock.advance(100);
  // The bitmap was never put on a stage and hears the frames all the same.
  expect(frames).toBe(6);
  bitmap.dispose();
  bitmap.dispose();
  clock.advance(100);
  expect(frames).toBe(6);
  // Must not throw, though the object is disposed.
  bitmap.x = 5;
});

test('parts of a texture know what was cut off; cropping shows wherever the texture does', () => {
  const sheet = Texture.from({ width: 100, height: 100 });
  const part = sheet.subTexture(10, 20, 30, 40, 5, 6, 50, 60).subTexture(1, 2, 3, 4);
  // The second cut counts from the frame of the first, 10 + 1 and 20 + 2, without the offsets 5
  // and 6.
  expect([part.width, part.pixi.frame.x, part.pixi.frame.y]).toEqual([3, 11, 22]);
  sheet.crop(50, 0);
  // A 0 leaves that side whole, and the size that the sheet reports stays 100.
  expect([sheet.pixi.frame.width, sheet.pixi.frame.height, sheet.width]).toEqual([50, 100, 100]);
  sheet.crop(500, 0);
  // Capped at the full 100, not at the 50 of the crop before.
  expect(sheet.pixi.frame.width).toBe(100);
});

test('masks and nine slices survive a change of the node', () => {
  const stage = new Stage();
  const bitmap = new Bitmap(Texture.from({ width: 30, height: 30 }));
  stage.addChild(bitmap);
  stage.addChild(box(1, 1));
  bitmap.mask = new Rect(-10, -10, 20, 20);
  bitmap.alpha = 0.5;
  bitmap.nineSlice = new Rect(10, 10, 10, 10);
  bitmap.width = 90;
  // Index 0 shows that the new node took the old one's place; appended, it would come after the
  // box.
  expect([bitmap.node.width, bitmap.node.alpha, stage.node.getChildIndex(bitmap.node)]).toEqual([90, 0.5, 0]);
  expect(bitmap.node.effects).toHaveLength(1);
  // The mask ends at 10, so 15 misses although the bitmap is 90 wide.
  expect([bitmap.hitTestPoint(5, 5), bitmap.hitTestPoint(15, 5)]).toEqual([true, false]);
});
