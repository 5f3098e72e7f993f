import { StaticData } from '#core/tables/StaticData';
import { GMath } from '#core/text/GMath';
import type { PathPoint } from './MapData.ts';

interface Place {
  x: number;
  y: number;
}

/** How far inside the range an approach ends. */
const INSIDE = 15;
/** The timed action of a dash. */
const FLASH = 4;

/** The distance of two fighters. They touch a pixel before their points meet. */
export function distanceOf(from: Place, to: Place): number {
  return GMath.distance(from.x, from.y, to.x, to.y) - 1;
}

/** The point on the way to somebody that lies well within the range, or nothing when it is reached already. */
export function approach(from: Place, to: Place, range: number): PathPoint | undefined {
  const goal = { x: Math.trunc(to.x), y: Math.trunc(to.y) };
  const distance = distanceOf(from, goal);
  if (distance <= range) return undefined;
  const { x, y } = GMath.towards(from.x, from.y, goal.x, goal.y, range - INSIDE);
  return moveTo(x, y, distance);
}

/** A point to go to; who is far away dashes. */
export function moveTo(x: number, y: number, distance: number): PathPoint {
  const point = { x: Math.trunc(x), y: Math.trunc(y) };
  return distance >= StaticData.ROLE_SPRINT_DIS ? { ...point, a: FLASH } : point;
}
