/*
 * Computes points on circles and ellipses, tests angles against arcs, and compares lists. The
 * methods that do the work take radians, and their variants ending in 2 convert degrees and pass
 * on. The circle and ellipse methods write into a point when one is given, so a caller can reuse
 * one object.
 */
import { int } from '../globals.ts';
import { GMath } from './GMath.ts';

interface Point {
  x: number;
  y: number;
}

/** Circles, ellipses and arcs. */
export class GMath2 {
  /** A random point near the given one, which comes back itself when the radius leaves no room. */
  static randomPos(point: Point | null | undefined, radius?: number): Point {
    if (!point) return { x: 0, y: 0 };
    // The very same object comes back, so changing the result would move the original point.
    if (!radius || radius <= 1) return point;
    const angle = GMath2.angleToRadian(GMath.randomInt(0, 360));
    // Each axis draws its own length, so the result need not lie in the drawn direction, but with
    // a whole radius it stays within the circle.
    return {
      x: point.x + Math.cos(angle) * GMath.randomInt(0, radius),
      y: point.y + Math.sin(angle) * GMath.randomInt(0, radius),
    };
  }

  static getNextPoint(from: Point | null | undefined, to: Point | null | undefined, step: number): Point {
    if (!from || !to) return { x: 0, y: 0 };
    // Only the direction comes from `to`: a step longer than the distance goes past it, and equal
    // points give angle 0, a step to the right.
    const angle = Math.atan2(to.y - from.y, to.x - from.x);
    return { x: int(from.x + Math.cos(angle) * step), y: int(from.y + Math.sin(angle) * step) };
  }

  static getCirclePos(
    x: number,
    y: number,
    radius: number,
    radians: number,
    point: Point = { x: 0, y: 0 },
  ): Point {
    // The centre comes as numbers, so `point` may be the centre object itself. The result keeps
    // its fractions, unlike that of `getArcPoint`.
    point.x = x + radius * Math.cos(radians);
    point.y = y + radius * Math.sin(radians);
    return point;
  }

  static getCirclePos2(x: number, y: number, radius: number, degrees: number, point?: Point): Point {
    return GMath2.getCirclePos(x, y, radius, GMath2.angleToRadian(degrees), point);
  }

  static angleToRadian(degrees = 0): number {
    return (degrees * Math.PI) / 180;
  }

  static radianToAngle(radians = 0): number {
    return int((radians * 180) / Math.PI);
  }

  static transAngle(degrees: number): number {
    // Angles from -360 up land in 0 to below 360: -90 becomes 270, and 360 becomes 0.
    return (360 + degrees) % 360;
  }

  /** Whether an angle lies on the arc, or off it when `inside` is false. The ends count both ways. */
  static withinAngle(angle: number, start: number, end: number, inside = true): boolean {
    let at = GMath2.transAngle(angle);
    const first = GMath2.transAngle(start);
    let last = GMath2.transAngle(end);
    // Comes before `inside` is looked at, so an end counts for both questions. An arc from 0 to
    // 360 folds to the single angle 0.
    if (at === first || at === last) return true;
    // The arc crosses 0. From 350 to 20 the end becomes 380, and an angle of 10 becomes 370, which
    // lies between them.
    if (first > last) {
      last += 360;
      if (at < first) at += 360;
    }
    return (at >= first && at <= last) === inside;
  }

  /** What the second list does not hold. */
  static difSet<T>(list: readonly T[], other: readonly T[]): T[] {
    // Objects match by identity; order and duplicates of the first list stay.
    return list.filter((item) => !other.includes(item));
  }

  /** The point of an ellipse in a direction. */
  static getArcPoint(
    x: number,
    y: number,
    radiusX: number,
    radiusY: number,
    radians: number,
    point: Point = { x: 0, y: 0 },
  ): Point {
    const sin = Math.sin(radians);
    const cos = Math.cos(radians);
    // The distance from the centre to the edge in this direction: radii 10 and 5 give 10 at 0
    // degrees and 5 at 90. Both radii must be above 0, or the division can become 0 / 0.
    const distance = (radiusX * radiusY) / Math.hypot(sin * radiusX, cos * radiusY);
    point.x = int(x + distance * cos);
    point.y = int(y + distance * sin);
    return point;
  }

  static getArcPoint2(
    x: number,
    y: number,
    radiusX: number,
    radiusY: number,
    degrees: number,
    point?: Point,
  ): Point {
    return GMath2.getArcPoint(x, y, radiusX, radiusY, GMath2.angleToRadian(degrees), point);
  }
}
