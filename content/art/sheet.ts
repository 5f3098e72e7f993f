import { type Canvas, picture } from './canvas.ts';

export interface Place {
  x: number;
  y: number;
  w: number;
  h: number;
}

const GAP = 2;

/** Puts pictures onto one, in rows of falling height. The places have the order of the pictures. */
export function pack(pictures: readonly Canvas[]): { canvas: Canvas; places: Place[] } {
  const area = pictures.reduce((sum, { width, height }) => sum + (width + GAP) * (height + GAP), 0);
  const limit = Math.max(...pictures.map(({ width }) => width + GAP), Math.ceil(Math.sqrt(area * 1.1)), 1);
  const order = pictures.map((_, i) => i).sort((a, b) => pictures[b].height - pictures[a].height);
  const places: Place[] = [];
  let [x, y, rowHeight] = [0, 0, 0];
  for (const i of order) {
    const { width: w, height: h } = pictures[i];
    if (x + w > limit) [x, y, rowHeight] = [0, y + rowHeight, 0];
    places[i] = { x, y, w, h };
    x += w + GAP;
    rowHeight = Math.max(rowHeight, h + GAP);
  }
  const width = Math.max(1, ...places.map((place) => place.x + place.w));
  const canvas = picture(width, y + rowHeight, (pen) => {
    for (const i of order) pen.drawImage(pictures[i], places[i].x, places[i].y);
  });
  return { canvas, places };
}

/** Cuts the empty margins off, and says how much was cut at the left and top. */
export function trim(canvas: Canvas): { canvas: Canvas; x: number; y: number } {
  const { width, height } = canvas;
  const { data } = canvas.getContext('2d').getImageData(0, 0, width, height);
  const pixels = new Uint32Array(data.buffer, data.byteOffset, width * height);
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0, i = 0; y < height; y++) {
    for (let x = 0; x < width; x++, i++) {
      // Alpha is the highest byte; what is nearly clear may go.
      if (pixels[i] >>> 24 < 3) continue;
      if (x < left) left = x;
      if (x > right) right = x;
      if (y < top) top = y;
      bottom = y;
    }
  }
  if (right < 0) return { canvas: picture(1, 1, () => {}), x: 0, y: 0 };
  const cut = picture(right - left + 1, bottom - top + 1, (pen) => pen.drawImage(canvas, -left, -top));
  return { canvas: cut, x: left, y: top };
}
