import { hash } from 'node:crypto';
import { apart, type Canvas, type Pen, painted, picture } from './canvas.ts';

export interface Place {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** A frame of an animation: its place on the sheet, and its corner as seen from the animation's own point. */
export interface FramePlace extends Place {
  ox: number;
  oy: number;
}

const GAP = 2;
/** How large a sketch of an animation is: enough to find the edges of its frames. */
const ROUGH = 1 / 4;

/** Lays boxes out in rows of falling height. The places have the order of the boxes. */
function arrange(boxes: readonly { w: number; h: number }[]): {
  places: Place[];
  width: number;
  height: number;
} {
  const area = boxes.reduce((sum, { w, h }) => sum + (w + GAP) * (h + GAP), 0);
  const limit = Math.max(...boxes.map(({ w }) => w + GAP), Math.ceil(Math.sqrt(area * 1.1)), 1);
  const order = boxes.map((_, i) => i).sort((a, b) => boxes[b].h - boxes[a].h);
  const places: Place[] = [];
  let [x, y, rowHeight] = [0, 0, 0];
  for (const i of order) {
    const { w, h } = boxes[i];
    if (x + w > limit) [x, y, rowHeight] = [0, y + rowHeight, 0];
    places[i] = { x, y, w, h };
    x += w + GAP;
    rowHeight = Math.max(rowHeight, h + GAP);
  }
  return { places, width: Math.max(1, ...places.map((place) => place.x + place.w)), height: y + rowHeight };
}

/** Puts pictures onto one. Those that look alike share a place: many names of the interface mean the same. */
export function pack(pictures: readonly Canvas[]): { canvas: Canvas; places: Place[] } {
  const looks = pictures.map((one) => `${one.width} ${hash('sha256', one.data())}`);
  const distinct = new Map(looks.map((look, i) => [look, pictures[i]]));
  const { places, width, height } = arrange(
    [...distinct.values()].map(({ width: w, height: h }) => ({ w, h })),
  );
  const placeOf = new Map([...distinct.keys()].map((look, i) => [look, places[i]]));
  const canvas = picture(width, height, (pen) => {
    for (const [look, { x, y }] of placeOf) pen.drawImage(distinct.get(look)!, x, y);
  });
  return { canvas, places: looks.map((look) => placeOf.get(look)!) };
}

interface Finish {
  /** Goes over what is left of each frame. */
  finish?: (pen: Pen) => void;
  /** The least difference between two colours, a power of two: the larger a picture or the faster it passes, the more. */
  step?: 4 | 8;
}

/**
 * Draws the frames of an animation and keeps of each only what is not empty. `origin` is the animation's point
 * within a frame of the given size.
 */
export function packFrames(
  count: number,
  size: { w: number; h: number },
  origin: { x: number; y: number },
  draw: (pen: Pen, frame: number) => void,
  { finish, step = 4 }: Finish = {},
): { canvas: Canvas; frames: FramePlace[] } {
  const columns = Math.ceil(Math.sqrt(count));
  const { grid, scale, cell, boxes } = painted((isSketch) => {
    const scale = isSketch ? ROUGH : 1;
    const [w, h] = [Math.ceil(size.w * scale), Math.ceil(size.h * scale)];
    const cell = (frame: number) => ({ x: (frame % columns) * w, y: Math.floor(frame / columns) * h });
    const grid = picture(columns * w, Math.ceil(count / columns) * h, (pen) => {
      for (let frame = 0; frame < count; frame++) {
        apart(pen, () => {
          const { x, y } = cell(frame);
          pen.beginPath();
          pen.rect(x, y, w, h);
          pen.clip();
          pen.translate(x + origin.x * scale, y + origin.y * scale);
          pen.scale(scale, scale);
          draw(pen, frame);
        });
      }
    });
    const bytes = grid.data();
    const pixels = new Uint32Array(bytes.buffer, bytes.byteOffset, grid.width * grid.height);
    const boxes = Array.from({ length: count }, (_, frame) =>
      filled(pixels, grid.width, { ...cell(frame), w, h }),
    );
    return { grid, scale, cell, boxes };
  });
  const { places, width, height } = arrange(boxes.map(({ w, h }) => ({ w: w / scale, h: h / scale })));
  const canvas = picture(width, height, (pen) => {
    for (const [i, { x, y }] of places.entries()) {
      const box = boxes[i];
      pen.drawImage(grid, box.x, box.y, box.w, box.h, x, y, box.w, box.h);
      if (!finish) continue;
      const corner = cell(i);
      apart(pen, () => {
        pen.beginPath();
        pen.rect(x, y, box.w, box.h);
        pen.clip();
        pen.translate(x - box.x + corner.x + origin.x, y - box.y + corner.y + origin.y);
        finish(pen);
      });
    }
    coarsen(pen, step);
  });
  const frames = places.map((place, i) => ({
    ...place,
    ox: Math.round((boxes[i].x - cell(i).x) / scale - origin.x),
    oy: Math.round((boxes[i].y - cell(i).y) / scale - origin.y),
  }));
  return { canvas, frames };
}

/** Leaves out fine steps of colour and opacity: nobody sees them, and the file gets smaller. */
function coarsen(pen: Pen, step: number): void {
  const image = pen.getImageData(0, 0, pen.canvas.width, pen.canvas.height);
  const pixels = new Uint32Array(image.data.buffer);
  const [kept, lost] = [(256 - step) * 0x01010101, (step - 1) * 0x01010101];
  const shift = 8 - Math.log2(step);
  // The highest bits of each byte fill its lowest ones, so that white stays white.
  for (let i = 0; i < pixels.length; i++) pixels[i] = (pixels[i] & kept) | ((pixels[i] >>> shift) & lost);
  pen.putImageData(image, 0, 0);
}

/** The smallest box around all that can be seen in a part of a picture; one pixel when there is nothing. */
function filled(pixels: Uint32Array, width: number, area: Place): Place {
  // Alpha is the highest byte; what is nearly clear may go.
  const isSeen = (x: number, y: number) => pixels[y * width + x] >>> 24 >= 3;
  const [end, low] = [area.x + area.w, area.y + area.h];
  let [left, top, right, bottom] = [end, -1, -1, -1];
  for (let y = area.y; y < low; y++) {
    // Between the edges found so far, nothing can widen the box.
    let x = area.x;
    while (x < end && !isSeen(x, y)) x++;
    if (x === end) continue;
    let last = end - 1;
    while (last > right && !isSeen(last, y)) last--;
    left = Math.min(left, x);
    right = Math.max(right, last);
    if (top < 0) top = y;
    bottom = y;
  }
  if (right < 0) return { x: area.x, y: area.y, w: 1, h: 1 };
  return { x: left, y: top, w: right - left + 1, h: bottom - top + 1 };
}
