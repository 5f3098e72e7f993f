import { FillGradient } from './pixi.ts';

/** Downwards, to the right, or from a light spot above the middle outwards. */
export type GradientWay = 'down' | 'right' | 'out';

const SHAPES = {
  down: { type: 'linear', start: { x: 0, y: 0 }, end: { x: 0, y: 1 } },
  right: { type: 'linear', start: { x: 0, y: 0 }, end: { x: 1, y: 0 } },
  out: {
    type: 'radial',
    center: { x: 0.5, y: 0.35 },
    innerRadius: 0,
    outerCenter: { x: 0.5, y: 0.35 },
    outerRadius: 0.75,
  },
} as const;

/** Kept for good: each owns a small picture, and the game has few of them. */
const made = new Map<string, FillGradient>();

export function gradientFill(
  way: GradientWay,
  from: number,
  to: number,
): { color: number } | { fill: FillGradient } {
  // The picture of a gradient is drawn on a canvas, which Node lacks.
  if (typeof document === 'undefined') return { color: from };
  const key = `${way} ${from} ${to}`;
  let gradient = made.get(key);
  if (!gradient) {
    gradient = new FillGradient({
      ...SHAPES[way],
      colorStops: [
        { offset: 0, color: from },
        { offset: 1, color: to },
      ],
      textureSpace: 'local',
    });
    made.set(key, gradient);
  }
  return { fill: gradient };
}
