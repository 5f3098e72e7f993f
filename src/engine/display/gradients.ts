import { ImageSource, Matrix, Texture } from './pixi.ts';

/** Downwards, to the right, or from a light spot above the middle outwards. */
export type GradientWay = 'down' | 'right' | 'out';

interface GradientFill {
  texture: Texture;
  textureSpace: 'local';
  /** From the gradient's place on the texture to the filled form. */
  matrix: Matrix;
}

/** In a row, and rows on a page. */
const CELLS = 8;
const CELL = 64;
/** Around each gradient its outermost colours go on: the rim of a small form looks a little beyond. */
const MARGIN = 8;
const SIZE = CELL - 2 * MARGIN;

/** All within a square that is 1 wide and high. */
const SHAPES: Record<GradientWay, (context: CanvasRenderingContext2D) => CanvasGradient> = {
  down: (context) => context.createLinearGradient(0, 0, 0, 1),
  right: (context) => context.createLinearGradient(0, 0, 1, 0),
  out: (context) => context.createRadialGradient(0.5, 0.35, 0, 0.5, 0.35, 0.75),
};

/** Kept for good: the game has few of them. */
const made = new Map<string, GradientFill>();
/** Gradients share a texture, so that boxes of all colours are drawn together. */
let page: { context: CanvasRenderingContext2D; texture: Texture } | null = null;

export function gradientFill(way: GradientWay, from: number, to: number): { color: number } | GradientFill {
  // Node has no canvas to draw on.
  if (typeof document === 'undefined') return { color: from };
  const key = `${way} ${from} ${to}`;
  const known = made.get(key);
  if (known) return known;
  const cell = made.size % CELLS ** 2;
  if (!cell || !page) page = emptyPage();
  const fill = drawOn(page, (cell % CELLS) * CELL, Math.floor(cell / CELLS) * CELL, way, [from, to]);
  made.set(key, fill);
  return fill;
}

function emptyPage(): NonNullable<typeof page> {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = CELLS * CELL;
  const texture = new Texture({ source: new ImageSource({ resource: canvas }) });
  return { context: canvas.getContext('2d')!, texture };
}

function drawOn(
  { context, texture }: NonNullable<typeof page>,
  x: number,
  y: number,
  way: GradientWay,
  colors: readonly number[],
): GradientFill {
  context.setTransform(SIZE, 0, 0, SIZE, x + MARGIN, y + MARGIN);
  const gradient = SHAPES[way](context);
  for (const [offset, color] of colors.entries())
    gradient.addColorStop(offset, `#${color.toString(16).padStart(6, '0')}`);
  context.fillStyle = gradient;
  context.fillRect(-MARGIN / SIZE, -MARGIN / SIZE, CELL / SIZE, CELL / SIZE);
  texture.source.update();
  const share = 1 / (CELLS * CELL);
  const place = new Matrix(SIZE, 0, 0, SIZE, x + MARGIN, y + MARGIN).scale(share, share);
  return { texture, textureSpace: 'local', matrix: place.invert() };
}
