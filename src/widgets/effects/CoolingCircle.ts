import { Container, type DisplayObject, Shape } from '#engine';

const RADIUS = 64;
const DEGREE = Math.PI / 180;

/** The outline of a square from its middle on, clockwise from the top. */
const OUTLINE = [
  [0, 0],
  [0, -1],
  [1, -1],
  [1, 0],
  [1, 1],
  [0, 1],
  [-1, 1],
  [-1, 0],
  [-1, -1],
  [0, -1],
] as const;

/** Uncovers a picture clockwise while something cools down. */
export class CoolingCircle extends Container {
  private readonly sector = this.addChild(new Shape());
  private target: DisplayObject | null = null;
  private _radii = RADIUS;

  /** Without a radius it is half the target's width. */
  setTarget(target: DisplayObject, radius = target.width / 2): void {
    this._radii = radius > 0 ? radius : RADIUS;
    this.target = this.addChildAt(target, 0);
    target.x = target.y = 0;
    target.mask = this.sector;
    this.sector.x = this.sector.y = this._radii;
  }

  /** How much of the target shows, in percent. */
  set progress(percent: number) {
    if (!this.target) return;
    const r = this._radii;
    this.sector.clear();
    // A mask without any form would show everything.
    this.target.visible = percent > 0;
    this.target.mask = percent < 100 ? this.sector : null;
    if (percent > 0 && percent < 100) this.sector.fillPolygon(sectorOf(percent * 3.6, r), 0);
  }
}

/** From the middle to where the angle leaves the square, and back along the outline. */
function sectorOf(angle: number, r: number): number[] {
  const [x, y] = [Math.sin(angle * DEGREE), -Math.cos(angle * DEGREE)];
  const reach = r / Math.max(Math.abs(x), Math.abs(y));
  const octant = Math.min(Math.max(Math.ceil(angle / 45), 1), 8);
  const passed = OUTLINE.slice(0, octant + 1).toReversed();
  return [0, 0, x * reach, y * reach, ...passed.flatMap(([px, py]) => [px * r, py * r])];
}
