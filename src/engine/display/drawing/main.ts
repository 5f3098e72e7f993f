/** What a tree without a renderer cannot show: that the pixels are right. The browser run opens this page. */
import { clock } from '../../clock/index.ts';
import { TextField } from '../../text/index.ts';
import {
  Bitmap,
  ColorMatrixFilter,
  Container,
  cutStrip,
  type DisplayObject,
  Rect,
  Shape,
  Stage,
  Texture,
} from '../index.ts';

/**
 * Each picture gets a square of this size, six to a row of 480 pixels. What reaches beyond its
 * square may cover points of a neighbour.
 */
const CELL = 80;
const COLUMNS = 6;
/**
 * Alpha isn't compared, so a transparent pixel and a black one both count as this.
 */
const NOTHING = 0x000000;
const RED = 0xff0000;
const BLUE = 0x0000ff;
const WHITE = 0xffffff;

/** Left half red, right half blue, 40 pixels wide and high. */
function halves(): Texture {
  // A new canvas for each call: cropping or freeing the texture of one picture leaves the others
  // as they are.
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 40;
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = '#f00';
  pen.fillRect(0, 0, 20, 40);
  pen.fillStyle = '#00f';
  pen.fillRect(20, 0, 20, 40);
  return Texture.from(canvas);
}

/**
 * The settings pass through the setters one by one, in the order in which they are written.
 */
function bitmap(settings: Partial<Bitmap> = {}): Bitmap {
  return Object.assign(new Bitmap(halves()), settings);
}

function inside(...children: DisplayObject[]): Container {
  const container = new Container();
  for (const child of children) container.addChild(child);
  return container;
}

/**
 * One cell of the page. The pixels describe the state after `change`, since the first comparison
 * comes after it, and they must hold again once the graphics memory was lost, unless `isLost` is
 * set.
 */
interface Picture {
  name: string;
  object: DisplayObject;
  /** Points of the cell, as "x y", with the colour that they must have. */
  pixels: Record<string, number>;
  /** What happens after the first frame. */
  change?: () => void;
  /** A picture that only the graphics card had goes with its memory. */
  isLost?: boolean;
}

/** A thick line without letters: its pixels are the same in every font. */
function underlined(spaces: number, color: number): TextField {
  return Object.assign(new TextField(), {
    size: 60,
    textFlow: [{ text: '\u00a0'.repeat(spaces), underline: true, color }],
  });
}

/**
 * Builds the cells in the order of the grid. Objects that a later `change` touches, or that two
 * pictures share, are made up front. The stage must have been started, because one picture is a
 * snapshot taken from it.
 */
function pictures(stage: Stage): Picture[] {
  const cropped = halves();
  const freed = halves();
  const text = underlined(4, RED);
  const clipped = inside(bitmap());
  clipped.mask = new Rect(10, 10, 20, 20);
  // Four rows of five: the first three add 255 to red, green and blue, so red 255, 0, 0 ends at
  // white once capped. The last row keeps alpha, so empty pixels stay empty.
  const toWhite = [1, 0, 0, 0, 255, 0, 1, 0, 0, 255, 0, 0, 1, 0, 255, 0, 0, 0, 1, 0];
  const inner = inside(bitmap({ filters: [Object.assign(new ColorMatrixFilter(), { matrix: toWhite })] }));
  // Together with the outer mask, which begins at 10, this leaves x from 10 to 15: the point at 12
  // is white, the one at 17 empty. The filter in between is drawn apart and has to end up within
  // both clips.
  inner.mask = new Rect(0, 0, 15, 40);
  const outer = inside(inner);
  outer.mask = new Rect(10, 10, 20, 20);
  // The second bitmap lies beside the clip and shows whether clipping ends where it should.
  const clippedTwice = inside(outer, bitmap({ x: 40 }));
  const whitened = new ColorMatrixFilter();
  const [back, away] = [inside(bitmap()), inside(bitmap())];
  // Both begin invisible. One is brought back later, while the other must stay hidden when the
  // alpha of its parent changes.
  back.glance.alpha = away.glance.alpha = 0;
  const around = inside(away);
  return [
    {
      name: 'stretched',
      object: bitmap({ width: 70, height: 10 }),
      pixels: { '30 5': RED, '60 5': BLUE, '5 15': NOTHING },
    },
    {
      name: 'mirrored',
      object: bitmap({ scaleX: -1, anchorX: 40 }),
      pixels: { '5 5': BLUE, '35 5': RED },
    },
    {
      name: 'turned about its anchor',
      object: inside(bitmap({ x: 20, y: 20, anchorX: 20, anchorY: 20, rotation: 90 })),
      pixels: { '20 5': RED, '20 35': BLUE },
    },
    {
      name: 'nine slices',
      object: bitmap({ width: 70, nineSlice: new Rect(5, 5, 5, 5) }),
      pixels: { '30 5': RED, '45 5': RED, '60 5': BLUE },
    },
    {
      name: 'clipped',
      object: clipped,
      pixels: { '5 15': NOTHING, '15 15': RED, '25 25': BLUE, '35 15': NOTHING },
    },
    {
      name: 'clipped and stretched',
      object: bitmap({ mask: new Rect(20, 0, 40, 40), width: 80 }),
      pixels: { '10 5': NOTHING, '30 5': RED, '50 5': BLUE, '70 5': NOTHING },
    },
    {
      name: 'clipped within a clip, with a filter, and beside it',
      object: clippedTwice,
      pixels: { '5 5': NOTHING, '12 15': WHITE, '17 15': NOTHING, '45 5': RED },
    },
    {
      name: 'masked by a shape',
      object: bitmap({ mask: new Shape().fillCircle(20, 20, 20, 0) }),
      pixels: { '2 2': NOTHING, '10 20': RED, '30 20': BLUE },
    },
    {
      name: 'shared filter, changed while shown',
      object: inside(bitmap({ filters: [whitened] })),
      // The matrix is replaced on the filter itself; the bitmap's list of filters isn't touched,
      // so the change must be noticed without it.
      change: () => {
        whitened.matrix = toWhite;
      },
      pixels: { '5 5': WHITE, '35 5': WHITE, '45 5': NOTHING },
    },
    {
      name: 'faded for the eye, and back',
      object: back,
      change: () => {
        back.glance.alpha = 1;
      },
      pixels: { '5 5': RED },
    },
    {
      name: 'faded for the eye while others fade',
      object: around,
      // Fades the parent only: working out the alpha anew must not forget that the child is
      // hidden.
      change: () => {
        around.alpha = 0.5;
      },
      pixels: { '5 5': NOTHING },
    },
    {
      name: 'added light',
      object: inside(bitmap(), bitmap({ scaleX: -1, anchorX: 40, blendMode: 'add' })),
      pixels: { '5 5': 0xff00ff },
    },
    {
      name: 'frame of a strip',
      object: new Bitmap(cutStrip(halves(), 2)[1]),
      pixels: { '5 5': BLUE, '25 5': NOTHING },
    },
    {
      name: 'part with its cut edges',
      object: new Bitmap(halves().subTexture(0, 0, 20, 40, 10, 0, 60, 40)),
      pixels: { '5 5': NOTHING, '15 5': RED, '35 5': NOTHING },
    },
    {
      name: 'cropped while shown',
      object: new Bitmap(cropped),
      // Cropping cuts and doesn't squeeze: blue still begins at 20 and ends at 30 instead of 40.
      change: () => cropped.crop(30, 10),
      pixels: { '5 5': RED, '25 5': BLUE, '35 5': NOTHING, '5 15': NOTHING },
    },
    {
      name: 'freed while shown',
      object: new Bitmap(freed),
      // The bitmap still holds the texture, and the next frame has to draw nothing in its place.
      change: () => freed.dispose(),
      pixels: { '5 5': NOTHING },
    },
    {
      name: 'picture of a clip',
      object: new Bitmap(stage.snapshot(clipped)),
      pixels: { '5 5': RED, '15 5': BLUE, '25 5': NOTHING },
      isLost: true,
    },
    {
      name: 'the last of many at one go',
      object: inside(...Array.from({ length: 20 }, () => bitmap())),
      pixels: { '5 5': RED, '35 5': BLUE },
    },
    {
      name: 'text, changed while shown',
      object: text,
      // The new line is shorter as well as blue, so the rest of the old one must be gone from the
      // point at 45.
      change: () => {
        text.textFlow = underlined(2, BLUE).textFlow;
      },
      pixels: { '5 64': BLUE, '45 64': NOTHING, '5 50': NOTHING },
    },
    {
      name: 'text beside another on the same page',
      object: underlined(3, RED),
      pixels: { '5 64': RED, '5 50': NOTHING },
    },
    {
      name: 'shapes',
      object: new Shape()
        .fillGradient(0, 0, 40, 40, 10, RED, RED)
        .fillPolygon([20, 0, 40, 0, 40, 40, 20, 40], BLUE),
      pixels: { '1 1': NOTHING, '10 20': RED, '30 20': BLUE },
    },
    {
      name: 'gradients beside each other',
      object: new Shape().fillGradient(0, 0, 40, 1, 0, RED, RED).fillGradient(0, 1, 40, 39, 0, BLUE, BLUE),
      pixels: { '5 0': RED, '5 1': BLUE, '39 39': BLUE },
    },
  ];
}

/** Draws everything and answers which pixels are wrong. */
async function faults(): Promise<string[]> {
  // Set before the stage starts, so that frames come from the calls of `advance` and nothing is
  // drawn between a frame and its comparison.
  clock.manual = true;
  const stage = await Stage.start();
  const shown = pictures(stage);
  for (const [i, { object }] of shown.entries()) {
    // The wrapper takes the place in the grid, so the object keeps its own x, y and anchor, and
    // its parent serves as the origin of its points. Picture 7, for example, goes to 80, 80.
    const cell = stage.addChild(inside(object));
    cell.x = (i % COLUMNS) * CELL;
    cell.y = Math.floor(i / COLUMNS) * CELL;
  }
  // Everything is drawn once in its first state. Without this frame the changes would come before
  // anything was shown and would prove nothing about updates.
  clock.advance(20);
  for (const { change } of shown) change?.();
  const wrong = drawAndCompare(stage, shown);
  await loseMemory(stage.page!.canvas);
  // A snapshot has no source from which it could be sent to the card again, so it is left out of
  // the second comparison.
  const kept = shown.filter(({ isLost }) => !isLost);
  return [...wrong, ...drawAndCompare(stage, kept).map((fault) => `after a loss of memory, ${fault}`)];
}

/**
 * Draws a frame, copies it to a 2D canvas and reads the points there. Positions on the stage are
 * used as pixels of the canvas, so the two must have the same scale.
 */
function drawAndCompare(stage: Stage, shown: readonly Picture[]): string[] {
  clock.advance(20);
  const canvas = document.createElement('canvas');
  const { width, height } = stage.page!.canvas;
  Object.assign(canvas, { width, height });
  const pen = canvas.getContext('2d', { willReadFrequently: true })!;
  // In the same task as the drawing: later the browser has taken the picture away.
  pen.drawImage(stage.page!.canvas, 0, 0);
  // A matching point gives an empty list, which `flatMap` drops, so only the faults remain.
  return shown.flatMap(({ name, object, pixels }) =>
    Object.entries(pixels).flatMap(([point, color]) => {
      const [x, y] = point.split(' ').map(Number);
      const cell = object.parent!;
      const [red, green, blue] = pen.getImageData(cell.x + x, cell.y + y, 1, 1).data;
      // Packs the channels as in the constants: 255, 0, 255 becomes 0xff00ff. The comparison is
      // exact, so points should keep away from smoothed edges.
      const found = (red << 16) | (green << 8) | blue;
      return found === color ? [] : [`${name}: ${hex(found)} instead of ${hex(color)} at ${x}, ${y}`];
    }),
  );
}

/** The graphics card forgets all, as phones do to pages in the background. */
async function loseMemory(canvas: HTMLCanvasElement): Promise<void> {
  // A canvas hands out the context that it already has, so this is the one the stage draws with.
  // It would be null if the stage drew by other means than WebGL 2.
  const switcher = canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
  const heard = (type: string) => new Promise((done) => canvas.addEventListener(type, done, { once: true }));
  // Listens before the loss is caused, so that the event can't be missed. A browser gives the
  // context back only if a listener has called `preventDefault` on this event, which is left to
  // the renderer here.
  const lost = heard('webglcontextlost');
  switcher.loseContext();
  await lost;
  const restored = heard('webglcontextrestored');
  // Not while the browser still tells of the loss.
  setTimeout(() => switcher.restoreContext());
  await restored;
}

/**
 * Pads with zeros in front: blue is ff without them and #0000ff with them.
 */
function hex(color: number): string {
  return `#${color.toString(16).padStart(6, '0')}`;
}

declare global {
  interface Window {
    drawingFaults: Promise<string[]>;
  }
}
// The promise is there at once and can be awaited while the drawing still goes on. An empty list
// means that all points matched; an error on the way rejects it.
window.drawingFaults = faults();
