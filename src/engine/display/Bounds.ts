/*
 * Collects points and boxes into the smallest upright box around them. The inverted infinities at
 * the start make the first point set all four sides.
 */
import type { Rect } from './Rect.ts';

/** Grows around what is added to it. */
export class Bounds {
  left = Infinity;
  top = Infinity;
  right = -Infinity;
  bottom = -Infinity;

  /**
   * A single point is not empty: its sides are equal, and it gives a rectangle of size 0.
   */
  get empty(): boolean {
    return this.right < this.left;
  }

  clear(): void {
    this.left = this.top = Infinity;
    this.right = this.bottom = -Infinity;
  }

  add(x: number, y: number): void {
    if (x < this.left) this.left = x;
    if (x > this.right) this.right = x;
    if (y < this.top) this.top = y;
    if (y > this.bottom) this.bottom = y;
  }

  addBox(x: number, y: number, width: number, height: number): void {
    this.add(x, y);
    this.add(x + width, y + height);
  }

  writeTo(rect: Rect): Rect {
    return this.empty
      ? rect.setTo(0, 0, 0, 0)
      : rect.setTo(this.left, this.top, this.right - this.left, this.bottom - this.top);
  }
}
