/**
 * A plain size, and a rectangle kept as corner and size, whose right and bottom edges are worked
 * out anew at each read.
 */
export interface Size {
  width: number;
  height: number;
}

export class Rect {
  constructor(
    public x = 0,
    public y = 0,
    public width = 0,
    public height = 0,
  ) {}

  get right(): number {
    return this.x + this.width;
  }

  get bottom(): number {
    return this.y + this.height;
  }

  setTo(x: number, y: number, width: number, height: number): this {
    this.x = x;
    this.y = y;
    this.width = width;
    this.height = height;
    return this;
  }

  /** What both rectangles cover; without a size when they lie apart. */
  intersection(other: Rect): Rect {
    const x = Math.max(this.x, other.x);
    const y = Math.max(this.y, other.y);
    // Rectangles that lie apart give a negative difference: a right edge of 10 against an x of 15
    // makes -5, which becomes 0 below.
    const width = Math.min(this.right, other.right) - x;
    const height = Math.min(this.bottom, other.bottom) - y;
    return new Rect(x, y, Math.max(0, width), Math.max(0, height));
  }

  /**
   * Left and top edges count, right and bottom ones do not, so a rectangle without width or height
   * contains no point.
   */
  contains(x: number, y: number): boolean {
    return x >= this.x && y >= this.y && x < this.right && y < this.bottom;
  }
}
