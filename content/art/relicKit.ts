import { Path2D, PathOp } from '@napi-rs/canvas';
import { apart, clear, disc, downwards, outwards, type Pen } from './canvas.ts';
import { MATERIALS, type Material, type MaterialName, OUTLINE } from './materials.ts';

// Treasures are put together from pieces in a box of 200. Each piece has its material; light, shade and lines come by
// themselves.

/** One piece, drawn over those before it. */
export interface Piece {
  path: Path2D;
  material: Material;
  /** `solid` things have a line and light; `mark` is a plain colour on them; `cord` follows the path; `light` glows. */
  kind: 'solid' | 'mark' | 'cord' | 'light';
  width?: number;
  alpha?: number;
}
export type Relic = () => readonly Piece[];

/** An SVG path, or one that is made already. */
type Outline = string | Path2D;
const pathOf = (outline: Outline) => (typeof outline === 'string' ? new Path2D(outline) : outline);
const materialOf = (material: MaterialName | Material): Material =>
  typeof material === 'string' ? MATERIALS[material] : material;

export function round(x: number, y: number, radius: number, height = radius, turn = 0): Path2D {
  const path = new Path2D();
  path.ellipse(x, y, radius, height, (turn * Math.PI) / 180, 0, Math.PI * 2);
  return path;
}

export function slab(x: number, y: number, width: number, height: number, radius = 4): Path2D {
  const path = new Path2D();
  path.roundRect(x, y, width, height, radius);
  return path;
}

/** The shape on the other side of the middle. */
export const mirrored = (path: Path2D): Path2D => moved(path, { x: 200, flip: true });

/** A shape and its mirror image as one. */
export function both(outline: Outline): Path2D {
  const path = new Path2D(pathOf(outline));
  return path.op(mirrored(path), PathOp.Union);
}

/** One shape without another. */
export const without = (outline: Outline, hole: Outline): Path2D =>
  new Path2D(pathOf(outline)).op(pathOf(hole), PathOp.Difference).asWinding();

interface Move {
  x?: number;
  y?: number;
  /** In degrees, around 0, 0. */
  turn?: number;
  scale?: number;
  flip?: boolean;
}

function moved(path: Path2D, { x = 0, y = 0, turn = 0, scale = 1, flip }: Move): Path2D {
  const [cos, sin] = [Math.cos((turn * Math.PI) / 180) * scale, Math.sin((turn * Math.PI) / 180) * scale];
  const result = new Path2D();
  const side = flip ? -1 : 1;
  result.addPath(path, { a: cos * side, b: sin * side, c: -sin, d: cos, e: x, f: y });
  return result;
}

/** Pieces elsewhere: turned and scaled around the middle of the box, whose new place is the point. */
export const placed = (pieces: readonly Piece[], x: number, y: number, scale = 1, turn = 0): Piece[] =>
  pieces.map((piece) => ({
    ...piece,
    width: piece.width && piece.width * scale,
    path: moved(moved(piece.path, { x: -100, y: -100 }), { x, y, turn, scale }),
  }));

export const solid = (outline: Outline, material: MaterialName | Material): Piece => ({
  path: pathOf(outline),
  material: materialOf(material),
  kind: 'solid',
});

/** A spot or a line's worth of colour on what lies below. */
export const mark = (outline: Outline, colour: string, alpha = 1): Piece => ({
  path: pathOf(outline),
  material: [colour, colour, colour],
  kind: 'mark',
  alpha,
});

/** Something long and thin: a string, a handle, a tassel. */
export const cord = (outline: Outline, material: MaterialName | Material, width = 5): Piece => ({
  path: pathOf(outline),
  material: materialOf(material),
  kind: 'cord',
  width,
});

/** A dark line on what lies below. */
export const crease = (outline: Outline, width = 2.4, colour: string = OUTLINE): Piece => ({
  path: pathOf(outline),
  material: [colour, colour, colour],
  kind: 'cord',
  width: -width,
});

export const light = (x: number, y: number, radius: number, colour: string, alpha = 0.8): Piece => ({
  path: round(x, y, radius),
  material: [colour, colour, colour],
  kind: 'light',
  alpha,
});

/** A small star of light. */
export const sparkle = (x: number, y: number, size: number, colour = '#fffbe6'): Piece => {
  const n = size * 0.2;
  return mark(
    `M${x},${y - size} L${x + n},${y - n} L${x + size},${y} L${x + n},${y + n} L${x},${y + size} L${x - n},${y + n} L${x - size},${y} L${x - n},${y - n}Z`,
    colour,
  );
};

/** A cut stone. */
export const gem = (x: number, y: number, size: number, material: MaterialName): Piece[] => [
  solid(round(x, y, size), material),
  mark(round(x - size * 0.3, y - size * 0.35, size * 0.34, size * 0.24, -30), '#ffffff', 0.9),
];

/** The light comes from the upper left: a bright edge there, a shade at the other side. */
function paintSolid(pen: Pen, { path, material: [bright, tone, shade] }: Piece, line: number): void {
  const [left, top, right, bottom] = path.getBounds();
  pen.strokeStyle = OUTLINE;
  pen.lineWidth = line * 2;
  pen.stroke(path);
  const band = Math.min(7, Math.max(1.6, Math.min(right - left, bottom - top) * 0.09));
  const edge = (x: number, y: number, colour: string) => {
    const both = new Path2D(path);
    both.addPath(path, { e: x, f: y });
    pen.fillStyle = colour;
    pen.fill(both, 'evenodd');
  };
  apart(pen, () => {
    pen.clip(path);
    pen.fillStyle = downwards(pen, top, bottom, bright, tone, tone, shade);
    pen.fillRect(left, top, right - left, bottom - top);
    edge(-band, -band * 1.25, clear(shade, 0.6));
    edge(band * 0.55, band * 0.7, clear('#ffffff', 0.5));
  });
}

/** The box around all that has a line. */
function boundsOf(pieces: readonly Piece[]): [left: number, top: number, right: number, bottom: number] {
  const boxes = pieces.flatMap(({ path, kind, width = 0 }) => {
    if (kind === 'mark' || kind === 'light' || width < 0) return [];
    const [left, top, right, bottom] = path.computeTightBounds();
    const half = width / 2;
    return [[left - half, top - half, right + half, bottom + half]];
  });
  const least = (side: number) => Math.min(...boxes.map((box) => box[side]));
  const most = (side: number) => Math.max(...boxes.map((box) => box[side]));
  return [least(0), least(1), most(2), most(3)];
}

function paintLight(pen: Pen, { path, material, alpha = 1 }: Piece): void {
  const [left, top, right, bottom] = path.getBounds();
  const [x, y, radius] = [(left + right) / 2, (top + bottom) / 2, (right - left) / 2];
  const [colour] = material;
  const fade = [clear(colour, alpha), clear(colour, alpha * 0.4), clear(colour, 0)];
  disc(pen, x, y, radius, outwards(pen, x, y, radius, ...fade));
}

function paintCord(pen: Pen, { path, material, width = 0 }: Piece, line: number): void {
  const [, tone, shade] = material;
  const strokes: (readonly [width: number, colour: string])[] =
    width < 0
      ? [[-width, tone]]
      : [
          [width + line * 2, OUTLINE],
          [width, shade],
          [width * 0.6, tone],
        ];
  for (const [lineWidth, colour] of strokes) {
    pen.strokeStyle = colour;
    pen.lineWidth = lineWidth;
    pen.stroke(path);
  }
}

/**
 * Fills a square picture with the pieces, and puts one strong line around them all: small pictures need the stronger
 * one.
 */
export function paintRelic(pen: Pen, size: number, pieces: readonly Piece[]): void {
  const [left, top, right, bottom] = boundsOf(pieces);
  const outline = size < 200 ? 6.5 : 5;
  const scale = size / (Math.max(right - left, bottom - top) + outline * 2 + 4);
  const half = size / 2;
  const settle = () => {
    pen.translate(half, half);
    pen.scale(scale, scale);
    pen.translate(-(left + right) / 2, -(top + bottom) / 2);
  };
  apart(pen, () => {
    settle();
    for (const piece of pieces) if (piece.kind === 'light') paintLight(pen, piece);
  });
  apart(pen, () => {
    // No light ends at the edge of the picture.
    pen.globalCompositeOperation = 'destination-in';
    pen.fillStyle = outwards(pen, half, half, half, '#000000', '#000000', '#00000000');
    pen.fillRect(0, 0, size, size);
  });
  settle();
  paintPieces(pen, pieces, outline);
}

/** The pieces where they are, with a line of this width around them all. */
export function paintPieces(pen: Pen, pieces: readonly Piece[], outline: number): void {
  pen.lineJoin = pen.lineCap = 'round';
  const line = outline * 0.36;
  pen.strokeStyle = OUTLINE;
  for (const { path, kind, width = 0 } of pieces) {
    if (kind === 'mark' || kind === 'light' || width < 0) continue;
    pen.lineWidth = width + outline * 2;
    pen.stroke(path);
  }
  for (const piece of pieces) {
    if (piece.kind === 'solid') paintSolid(pen, piece, line);
    else if (piece.kind === 'cord') paintCord(pen, piece, line);
    else if (piece.kind === 'mark') {
      pen.fillStyle = clear(piece.material[1], piece.alpha ?? 1);
      pen.fill(piece.path);
    }
  }
}
