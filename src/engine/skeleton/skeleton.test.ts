/*
 * Checks skeletons from parsing to the posed bitmaps. Each test builds its figure from a new
 * factory that holds one skeleton and one atlas under the same name, since a display takes its
 * textures from the atlas of that name. Time moves only through clock.advance, and the expected
 * places follow from the numbers in the data below.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../clock/index.ts';
import { type Bitmap, Stage, Texture } from '../display/index.ts';
import { Events } from '../events/index.ts';
import { SkeletonFactory } from './index.ts';

/** An arm that hangs from a hip and lifts a lamp, which is put out half way. */
const data = {
  version: 5,
  armatures: {
    avatar: {
      bones: [
        { name: 'hip', x: 100, y: 50 },
        { name: 'arm', parent: 'hip', x: 10, scaleX: 2 },
      ],
      slots: [{ name: 'lamp', bone: 'arm', pictures: [{ name: 'lit', x: 20 }, { name: 'dark' }] }],
      animations: {
        stand: { duration: 500 },
        lift: {
          duration: 1000,
          bones: {
            arm: {
              rotation: [
                [0, 0],
                [1000, 90],
              ],
            },
          },
          slots: {
            lamp: {
              picture: [
                [0, 'lit'],
                [500, 'dark'],
                [900, null],
              ],
              tint: [
                [0, 0xff0000],
                [1000, 0x0000ff],
              ],
              alpha: [
                [0, 1, 'hold'],
                [250, 0.5],
              ],
            },
          },
        },
      },
    },
  },
};
/**
 * The two frames differ in width, 8 and 4, so the bitmap's width tells which picture is shown.
 */
const atlas = { frames: { lit: { x: 0, y: 0, w: 8, h: 6 }, dark: { x: 8, y: 0, w: 4, h: 4 } } };

let factory: SkeletonFactory;
beforeEach(() => {
  factory = new SkeletonFactory();
  factory.parseSkeleton(data, 'folder');
  factory.parseAtlas(atlas, Texture.from({ width: 16, height: 16 }), 'folder');
});

test('bones carry their pictures, and tracks move them', () => {
  const figure = factory.buildDisplay('avatar', 'folder')!;
  // While it plays, a figure is posed anew only when it is on a stage, so the bitmap would not
  // follow the clock without this.
  new Stage().addChild(figure);
  const lamp = figure.children[0] as Bitmap;
  expect(figure.animations).toEqual(['stand', 'lift']);
  // The arm lies at 100 + 10 = 110. Its scale of 2 stretches the picture's own 20 to 40, which
  // gives x 150. The width is that of the frame, without the scale.
  expect([lamp.x, lamp.y, lamp.scaleX, lamp.width]).toEqual([150, 50, 2, 8]);

  figure.play('lift');
  // One past 500, so that the key for 'dark' is surely due. The turn is then 90 * 0.501, about 45
  // degrees, and red and blue are both near 0x80.
  clock.advance(501);
  // The dark lamp hangs at the hand itself, half way round.
  expect(lamp.width).toBe(4);
  expect([lamp.x, lamp.y]).toEqual([110, 50]);
  expect(Math.abs(lamp.rotation - 45)).toBeLessThan(2);
  expect(lamp.alpha).toBe(0.5);
  expect(lamp.tint >> 16).toBeGreaterThan(0x70);
  expect(lamp.tint & 0xff).toBeGreaterThan(0x70);
  // At 951 the null key of 900 holds, so nothing is shown. Another 200 lead to 1151, which is 151
  // in the next round, where 'lit' is back.
  clock.advance(450);
  expect(lamp.visible).toBe(false);
  clock.advance(200);
  expect(lamp.visible).toBe(true);
  figure.dispose();
});

test('plays as often as asked, rests in the last pose and says so once', () => {
  const figure = factory.buildDisplay('avatar', 'folder')!;
  const complete = vi.fn();
  figure.addEventListener(Events.COMPLETE, complete);
  expect(figure.play('dance')).toBe(false);
  expect(figure.play('lift', 2)).toBe(true);
  // Two rounds last 2000, so 1900 is still within the second. The next step goes far beyond the
  // end, but time is capped there and the figure leaves the clock, hence a single COMPLETE.
  clock.advance(1900);
  expect(complete).not.toHaveBeenCalled();
  clock.advance(2000);
  expect(complete).toHaveBeenCalledOnce();
  // The end is posed at 1000 and not at 0 of a new round, so the null key still hides the lamp.
  // This happens even though the figure is on no stage.
  expect(figure.children[0].visible).toBe(false);
});

test.each([
  ['another version', { ...data, version: 4 }],
  ['no data', undefined],
  [
    'a child before its parent',
    { version: 5, armatures: { a: { bones: [{ name: 'x', parent: 'y' }], slots: [], animations: {} } } },
  ],
  [
    'keys out of order',
    {
      version: 5,
      armatures: {
        a: {
          bones: [{ name: 'x' }],
          slots: [],
          animations: {
            go: {
              duration: 1,
              bones: {
                x: {
                  y: [
                    [5, 1],
                    [0, 2],
                  ],
                },
              },
            },
          },
        },
      },
    },
  ],
])('a file with %s is refused as it is parsed', (_, json) => {
  expect(() => factory.parseSkeleton(json, 'other')).toThrow();
  // The check throws before anything is stored, so the name stays unknown.
  expect(factory.buildDisplay('a', 'other')).toBeNull();
});
