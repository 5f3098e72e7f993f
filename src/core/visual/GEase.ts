/** Steps and curves for what moves by itself. */
export class GEase {
  /** The step of this frame for a value that approaches its target by a fixed share each frame. */
  static easing(from: number, to: number, factor = 0.3): number {
    return (to - from) * factor;
  }

  /** The new velocity of something on a spring. */
  static spring(
    position: number,
    target: number,
    velocity: number,
    stiffness: number,
    friction: number,
  ): number {
    return (velocity + (target - position) * stiffness) * friction;
  }

  static bezier(p0: number, p1: number, p2: number, t: number): number {
    return GEase.bezierN(t, p0, p1, p2);
  }

  static bezier3(p0: number, p1: number, p2: number, p3: number, t: number): number {
    return GEase.bezierN(t, p0, p1, p2, p3);
  }

  static bezier4(p0: number, p1: number, p2: number, p3: number, p4: number, t: number): number {
    return GEase.bezierN(t, p0, p1, p2, p3, p4);
  }

  /** The curve through the first and the last point that the others pull towards them; 0 without points. */
  static bezierN(t: number, ...points: number[]): number {
    const degree = points.length - 1;
    let sum = 0;
    let coefficient = 1;
    for (const [i, point] of points.entries()) {
      sum += point * coefficient * (1 - t) ** (degree - i) * t ** i;
      coefficient = (coefficient * (degree - i)) / (i + 1);
    }
    return sum;
  }
}
