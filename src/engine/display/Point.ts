/**
 * A pair of coordinates that `setTo` overwrites in place and returns, so one object can serve
 * several steps.
 */
export class Point {
  constructor(
    public x = 0,
    public y = 0,
  ) {}

  setTo(x: number, y: number): this {
    this.x = x;
    this.y = y;
    return this;
  }
}
