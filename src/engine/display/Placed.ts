import { Point } from './Point.ts';
import { picture } from './picture.ts';
import type { Container as PixiNode } from './pixi.ts';
import { StageMember } from './StageMember.ts';

const RADIANS = Math.PI / 180;

/** Has a place, a scale and a turn in its parent, and a node of PixiJS that follows them. */
export abstract class Placed extends StageMember {
  /** When set, every object's x and y are cut to whole pixels as they are written. */
  static get wholePixels(): boolean {
    return picture.wholePixels;
  }

  static set wholePixels(whole: boolean) {
    picture.wholePixels = whole;
  }

  /** The engine's own; the game never sees it. */
  node: PixiNode;

  private _x = 0;
  private _y = 0;
  private _scaleX = 1;
  private _scaleY = 1;
  private _rotation = 0;
  private _anchorX = 0;
  private _anchorY = 0;
  private scrollX = 0;
  private scrollY = 0;
  /** How much larger than it is the picture is drawn to fill a given size. */
  protected stretchX = 1;
  protected stretchY = 1;

  constructor(node: PixiNode) {
    super();
    this.node = node;
  }

  get x(): number {
    return this._x;
  }

  set x(x: number) {
    if (this.writeX(x)) this.parent?.childMoved();
  }

  get y(): number {
    return this._y;
  }

  set y(y: number) {
    if (this.writeY(y)) this.parent?.childMoved();
  }

  /** Negative values mirror. */
  get scaleX(): number {
    return this._scaleX;
  }

  set scaleX(scale: number) {
    if (scale === this._scaleX) return;
    this._scaleX = scale;
    this.node.scale.x = scale * this.stretchX;
    this.outlineChanged();
  }

  get scaleY(): number {
    return this._scaleY;
  }

  set scaleY(scale: number) {
    if (scale === this._scaleY) return;
    this._scaleY = scale;
    this.node.scale.y = scale * this.stretchY;
    this.outlineChanged();
  }

  /** In degrees, clockwise. Reads back as written, however large. */
  get rotation(): number {
    return this._rotation;
  }

  set rotation(degrees: number) {
    if (degrees === this._rotation) return;
    this._rotation = degrees;
    this.node.rotation = (degrees % 360) * RADIANS;
    picture.changed = true;
  }

  /** The point, in pixels, that x and y place and that scale and rotation turn about. */
  get anchorX(): number {
    return this._anchorX;
  }

  set anchorX(x: number) {
    if (x === this._anchorX) return;
    this._anchorX = x;
    this.updatePivot();
    this.outlineChanged();
  }

  get anchorY(): number {
    return this._anchorY;
  }

  set anchorY(y: number) {
    if (y === this._anchorY) return;
    this._anchorY = y;
    this.updatePivot();
    this.outlineChanged();
  }

  // ── points ──

  /** A point of this object on the stage. */
  localToGlobal(x = 0, y = 0, out = new Point()): Point {
    out.setTo(x, y);
    for (let object: Placed | null = this; object; object = object.parent) object.toParent(out);
    return out;
  }

  /** A point of the stage on this object. */
  globalToLocal(x: number, y: number, out = new Point()): Point {
    if (this.parent) this.parent.globalToLocal(x, y, out);
    else out.setTo(x, y);
    return this.fromParent(out);
  }

  /** Changes a point of this object into one of its parent. */
  toParent(point: Point): Point {
    const x = (point.x - this._anchorX - this.scrollX) * this._scaleX;
    const y = (point.y - this._anchorY - this.scrollY) * this._scaleY;
    if (this._rotation % 360 === 0) return point.setTo(x + this._x, y + this._y);
    const cos = Math.cos(this._rotation * RADIANS);
    const sin = Math.sin(this._rotation * RADIANS);
    return point.setTo(x * cos - y * sin + this._x, x * sin + y * cos + this._y);
  }

  /** Changes a point of the parent into one of this object. */
  fromParent(point: Point): Point {
    let x = point.x - this._x;
    let y = point.y - this._y;
    if (this._rotation % 360 !== 0) {
      const cos = Math.cos(this._rotation * RADIANS);
      const sin = Math.sin(this._rotation * RADIANS);
      [x, y] = [x * cos + y * sin, y * cos - x * sin];
    }
    return point.setTo(
      x / this._scaleX + this._anchorX + this.scrollX,
      y / this._scaleY + this._anchorY + this.scrollY,
    );
  }

  /** The point of the content that lies in the object's upper left corner. */
  protected get scroll(): Readonly<Point> {
    return new Point(this.scrollX, this.scrollY);
  }

  /** Moves the content within the object's box; points of the object count from the content. */
  protected setScroll(x: number, y: number): void {
    this.scrollX = x;
    this.scrollY = y;
    this.updatePivot();
    picture.changed = true;
  }

  /** Draws the picture larger or smaller than it is, without touching the object's own scale. */
  protected stretch(x: number, y: number): void {
    if (x === this.stretchX && y === this.stretchY) return;
    this.stretchX = x;
    this.stretchY = y;
    this.node.scale.set(this._scaleX * x, this._scaleY * y);
    this.updatePivot();
  }

  /** The parent's layout counts on scale and anchor. */
  protected outlineChanged(): void {
    picture.changed = true;
    this.parent?.childMoved();
  }

  /** Says whether the object has moved; the parent is not told. */
  protected writeX(x: number): boolean {
    const value = picture.wholePixels ? Math.trunc(x) : x;
    if (value === this._x) return false;
    this._x = value;
    this.node.position.x = value;
    picture.changed = true;
    return true;
  }

  protected writeY(y: number): boolean {
    const value = picture.wholePixels ? Math.trunc(y) : y;
    if (value === this._y) return false;
    this._y = value;
    this.node.position.y = value;
    picture.changed = true;
    return true;
  }

  private updatePivot(): void {
    this.node.pivot.set(
      (this._anchorX + this.scrollX) / (this.stretchX || 1),
      (this._anchorY + this.scrollY) / (this.stretchY || 1),
    );
  }
}
