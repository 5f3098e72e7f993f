import { chance } from './canvas.ts';

/** The size of every painted landscape, and of the tiles it is cut into. */
export const LAND = 2048;
export const TILE = 512;
/** The size of a whole landscape that stands in for tiles on the way. */
export const THUMB = 256;
/** The one landscape without a road or an end. */
export const CLOUD_SEA = 100;
/** Hills and sky fill the top of the picture; nobody walks there. */
export const HORIZON = 430;
/** The road stays away from the lower edge, where the bars of the game lie over the map. */
const LOWEST = 1620;
const HIGHEST = 620;

export interface Point {
  x: number;
  y: number;
}

/** The way around a landscape: corners of a closed path, the same that the painted road takes. */
export function routeOf(landscape: string | number, corners = 10): Point[] {
  const roll = chance(`route ${landscape}`);
  const start = roll() * Math.PI * 2;
  const bays = roll() < 0.5 ? 2 : 3;
  return Array.from({ length: corners }, (_, i) => {
    const angle = start + (i / corners) * Math.PI * 2;
    // Two or three bays make the way wind.
    const reach = 0.79 + Math.sin(angle * bays + start * 3) * 0.18 + (roll() - 0.5) * 0.1;
    return {
      x: Math.round(LAND / 2 + Math.cos(angle) * (LAND / 2 - 250) * reach),
      y: Math.round((LOWEST + HIGHEST) / 2 + Math.sin(angle) * ((LOWEST - HIGHEST) / 2) * reach),
    };
  });
}

/** Points close together along a smooth closed line through the corners. */
export function smooth(corners: readonly Point[], steps = 14, closed = true): Point[] {
  const count = corners.length;
  const at = (i: number) =>
    closed ? corners[(i + count) % count] : corners[Math.min(count - 1, Math.max(0, i))];
  const points: Point[] = [];
  for (let i = 0; i < (closed ? count : count - 1); i++) {
    const [a, b, c, d] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    for (let step = 0; step < steps; step++) {
      const t = step / steps;
      const along = (p: number, q: number, r: number, s: number) =>
        0.5 *
        (2 * q + (r - p) * t + (2 * p - 5 * q + 4 * r - s) * t * t + (3 * q - p - 3 * r + s) * t * t * t);
      points.push({ x: along(a.x, b.x, c.x, d.x), y: along(a.y, b.y, c.y, d.y) });
    }
  }
  return points;
}
