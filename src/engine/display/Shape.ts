/*
 * Draws filled and stroked forms into one PixiJS graphics node and keeps a box around them. Each
 * drawing method adds its form to the node, widens that box and then has the stretch worked out
 * again, since the natural size may have grown. Size, own rectangle and touch test all derive from
 * the box, which stays in unstretched pixels. Drawing calls return the shape, so they can be
 * chained.
 */
import { Bounds } from './Bounds.ts';
import { DisplayObject } from './DisplayObject.ts';
import { gradientFill } from './gradients.ts';
import { Graphics } from './pixi.ts';
import { Rect, type Size } from './Rect.ts';

/** Plain coloured forms. A written size stretches them. */
export class Shape extends DisplayObject {
  /**
   * Narrows the type and creates no field; a real one could overwrite the node that the base
   * constructor has set.
   */
  declare node: Graphics;
  /**
   * Around all forms since the last `clear`, in pixels before any stretch.
   */
  private readonly drawn = new Bounds();

  constructor() {
    super(new Graphics());
  }

  fillRect(x: number, y: number, width: number, height: number, color: number, alpha = 1): this {
    this.node.rect(x, y, width, height).fill({ color, alpha });
    return this.grow(x, y, width, height);
  }

  fillRoundRect(
    x: number,
    y: number,
    width: number,
    height: number,
    radius: number,
    color: number,
    alpha = 1,
  ): this {
    this.node.roundRect(x, y, width, height, radius).fill({ color, alpha });
    return this.grow(x, y, width, height);
  }

  fillCircle(x: number, y: number, radius: number, color: number, alpha = 1): this {
    this.node.circle(x, y, radius).fill({ color, alpha });
    // The box starts at the corner, not the centre: a radius of 20 around 50, 50 gives 30, 30 with
    // sides of 40.
    return this.grow(x - radius, y - radius, radius * 2, radius * 2);
  }

  /** `points`: x and y in turn. */
  fillPolygon(points: number[], color: number, alpha = 1): this {
    this.node.poly(points).fill({ color, alpha });
    return this.growAlong(points);
  }

  /** From one colour to another, downwards or to the right. */
  fillGradient(
    x: number,
    y: number,
    width: number,
    height: number,
    radius: number,
    from: number,
    to: number,
    alpha = 1,
    vertical = true,
  ): this {
    this.node
      .roundRect(x, y, width, height, radius)
      .fill({ ...gradientFill(vertical ? 'down' : 'right', from, to), alpha });
    return this.grow(x, y, width, height);
  }

  strokeRoundRect(
    x: number,
    y: number,
    width: number,
    height: number,
    radius: number,
    color: number,
    lineWidth = 1,
    alpha = 1,
  ): this {
    // The line lies within the rectangle, so that a frame is as large as what it frames.
    this.node.roundRect(x, y, width, height, radius).stroke({ color, width: lineWidth, alpha, alignment: 1 });
    return this.grow(x, y, width, height);
  }

  /** `points`: x and y in turn. */
  line(points: number[], color: number, width: number, alpha = 1): this {
    // Left open, so the last point is not joined to the first. The box takes in the points alone,
    // not the line's width.
    this.node.poly(points, false).stroke({ color, width, alpha });
    return this.growAlong(points);
  }

  clear(): this {
    this.node.clear();
    this.drawn.clear();
    this.changed();
    return this;
  }

  override dispose(): void {
    if (this.disposed) return;
    super.dispose();
    // Clears the node directly, as the shape's own `clear` would also set off a new measuring and
    // stretching.
    this.node.clear();
    // The forms have buffers of their own beside the node's.
    this.node.context.unload();
  }

  /**
   * Counts from the origin, so a gap before the first form belongs to the size: forms from 10 to
   * 30 are 30 wide, forms from -10 to 30 are 40 wide.
   */
  protected override measure(): Size {
    const { drawn } = this;
    if (drawn.empty) return { width: 0, height: 0 };
    return { width: drawn.right - Math.min(0, drawn.left), height: drawn.bottom - Math.min(0, drawn.top) };
  }

  /**
   * With a natural width of 30 and a given one of 60 the picture is stretched by 2. A side that
   * was not given keeps the factor 1.
   */
  protected override sizeGiven(): void {
    const { width, height } = this.measure();
    this.stretch(share(this.givenWidth, width), share(this.givenHeight, height));
  }

  protected override get ownBox(): Rect {
    const { drawn, node } = this;
    if (drawn.empty) return new Rect();
    const box = drawn.writeTo(new Rect());
    // Dividing out the object's own scale leaves the stretch alone, and the sign of a mirrored
    // object cancels. At scale 0 the divisor 1 avoids 0 / 0, which would be NaN.
    const x = node.scale.x / (this.scaleX || 1);
    const y = node.scale.y / (this.scaleY || 1);
    return box.setTo(box.x * x, box.y * y, box.width * x, box.height * y);
  }

  protected override hit(x: number, y: number): DisplayObject | null {
    const box = this.ownBox;
    // Past this line the box has a width and a height, so the divisions below never meet a zero.
    if (!box.contains(x, y)) return null;
    const { drawn } = this;
    // Takes the stretch back, because the node tests its forms as they were drawn. Forms from 10
    // to 30 stretched by 2 fill 20 to 60; a touch at 40 becomes 10 + 20 * 20 / 40 = 20.
    const point = {
      x: drawn.left + ((x - box.x) * (drawn.right - drawn.left)) / box.width,
      y: drawn.top + ((y - box.y) * (drawn.bottom - drawn.top)) / box.height,
    };
    return this.node.containsPoint(point) ? this : null;
  }

  private grow(x: number, y: number, width: number, height: number): this {
    this.drawn.addBox(x, y, width, height);
    this.changed();
    return this;
  }

  private growAlong(points: number[]): this {
    // A last x without its y is passed over.
    for (let i = 0; i + 1 < points.length; i += 2) this.drawn.add(points[i], points[i + 1]);
    this.changed();
    return this;
  }

  private changed(): void {
    // A given size holds while forms are added, so the factor must follow: 100 given over 50 drawn
    // is 2, and over 100 drawn it is 1.
    this.sizeGiven();
    this.contentChanged();
  }
}

function share(given: number | undefined, natural: number): number {
  // Nothing drawn along this side means no ratio to take, and 1 avoids dividing by zero.
  return given === undefined || !natural ? 1 : given / natural;
}
