import { apart, type Canvas, type Pen, picture } from './canvas.ts';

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

/** Puts pictures onto one. */
export function pack(pictures: readonly Canvas[]): { canvas: Canvas; places: Place[] } {
  const { places, width, height } = arrange(pictures.map(({ width: w, height: h }) => ({ w, h })));
  const canvas = picture(width, height, (pen) => {
    for (const [i, { x, y }] of places.entries()) pen.drawImage(pictures[i], x, y);
  });
  return { canvas, places };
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
): { canvas: Canvas; frames: FramePlace[] } {
  const [w, h] = [Math.ceil(size.w), Math.ceil(size.h)];
  const columns = Math.ceil(Math.sqrt(count));
  const cell = (frame: number) => ({ x: (frame % columns) * w, y: Math.floor(frame / columns) * h });
  const grid = picture(columns * w, Math.ceil(count / columns) * h, (pen) => {
    for (let frame = 0; frame < count; frame++) {
      apart(pen, () => {
        const { x, y } = cell(frame);
        pen.beginPath();
        pen.rect(x, y, w, h);
        pen.clip();
        pen.translate(x + origin.x, y + origin.y);
        draw(pen, frame);
      });
    }
  });
  const bytes = grid.data();
  const pixels = new Uint32Array(bytes.buffer, bytes.byteOffset, grid.width * grid.height);
  const boxes = Array.from({ length: count }, (_, frame) =>
    filled(pixels, grid.width, { ...cell(frame), w, h }),
  );
  const { places, width, height } = arrange(boxes);
  const canvas = picture(width, height, (pen) => {
    for (const [i, { x, y }] of places.entries()) {
      const box = boxes[i];
      pen.drawImage(grid, box.x, box.y, box.w, box.h, x, y, box.w, box.h);
    }
  });
  const frames = places.map((place, i) => ({
    ...place,
    ox: Math.round(boxes[i].x - cell(i).x - origin.x),
    oy: Math.round(boxes[i].y - cell(i).y - origin.y),
  }));
  return { canvas, frames };
}

/** The smallest box around all that can be seen in a part of a picture; one pixel when there is nothing. */
function filled(pixels: Uint32Array, width: number, area: Place): Place {
  let [left, top, right, bottom] = [area.x + area.w, -1, -1, -1];
  for (let y = area.y; y < area.y + area.h; y++) {
    const row = y * width;
    for (let x = area.x; x < area.x + area.w; x++) {
      // Alpha is the highest byte; what is nearly clear may go.
      if (pixels[row + x] >>> 24 < 3) continue;
      if (x < left) left = x;
      if (x > right) right = x;
      if (top < 0) top = y;
      bottom = y;
    }
  }
  if (right < 0) return { x: area.x, y: area.y, w: 1, h: 1 };
  return { x: left, y: top, w: right - left + 1, h: bottom - top + 1 };
}
