import { clock } from '../clock/index.ts';
import { EventDispatcher, Events } from '../events/index.ts';
import { Bounds } from './Bounds.ts';
import type { ColorMatrixFilter } from './ColorMatrixFilter.ts';
import type { Container } from './Container.ts';
import { type Constraints, clamp, constraintNames } from './constraints.ts';
import { Point } from './Point.ts';
import { picture } from './picture.ts';
import { type Container as PixiNode, ViewContainer } from './pixi.ts';
import { Rect, type Size } from './Rect.ts';
import { hangOn, RectMask } from './RectMask.ts';
import type { Stage } from './Stage.ts';

const RADIANS = Math.PI / 180;
const scratch = new Point();

/**
 * What the screen shows, as one node of PixiJS with the manner that the game expects: degrees, anchors in pixels,
 * sizes before scale, touch rules, constraints.
 *
 * Sizes. `width` is, in this order: what the parent's layout gave, what was written, what the content needs
 * (`measure`). A class with content of its own overrides `measure`, calls `contentChanged()` when the answer may have
 * changed, and overrides `sizeGiven()` to follow a size from outside.
 */
export abstract class DisplayObject extends EventDispatcher implements Constraints {
  static {
    for (const name of constraintNames) {
      Object.defineProperty(DisplayObject.prototype, name, {
        get(this: DisplayObject) {
          return this.constraints?.[name];
        },
        set(this: DisplayObject, value: number | undefined) {
          this.setConstraint(name, known(value));
        },
      });
    }
  }

  /** When set, x and y are cut to whole pixels as they are written. */
  static wholePixels = false;

  declare left: number | undefined;
  declare right: number | undefined;
  declare top: number | undefined;
  declare bottom: number | undefined;
  declare horizontalCenter: number | undefined;
  declare verticalCenter: number | undefined;
  declare percentWidth: number | undefined;
  declare percentHeight: number | undefined;
  declare minWidth: number | undefined;
  declare maxWidth: number | undefined;
  declare minHeight: number | undefined;
  declare maxHeight: number | undefined;

  name = '';
  /** Off: never the target of a touch; what lies below is. */
  touchEnabled = true;
  /** Takes touches only where the picture is not transparent. */
  pixelHitTest = false;
  disposed = false;

  /** The engine's own; the game never sees it. */
  node: PixiNode;

  private _parent: Container | null = null;
  private _stage: Stage | null = null;
  /** Whether the listeners know that the object is on the stage. */
  private announced = false;
  private _x = 0;
  private _y = 0;
  private _scaleX = 1;
  private _scaleY = 1;
  private _rotation = 0;
  private _anchorX = 0;
  private _anchorY = 0;
  /** How much larger than it is the picture is drawn to fill a given size. */
  private stretchX = 1;
  private stretchY = 1;
  /** Where the content has been scrolled to. */
  private _scrollX = 0;
  private _scrollY = 0;
  private writtenWidth: number | undefined;
  private writtenHeight: number | undefined;
  private layoutWidth: number | undefined;
  private layoutHeight: number | undefined;
  /** Kept while somebody relies on it: who has read a size is told when it changes. */
  private measured: Size | null = null;
  private constraints: Partial<Constraints> | null = null;
  private inLayout = true;
  private _filters: ColorMatrixFilter[] | null = null;
  private _mask: DisplayObject | Rect | null = null;
  private rectMask: RectMask | null = null;
  private maskedObjects = 0;

  constructor(node: PixiNode) {
    super();
    this.node = node;
  }

  // ── place ──

  get parent(): Container | null {
    return this._parent;
  }

  get stage(): Stage | null {
    return this._stage;
  }

  get x(): number {
    return this._x;
  }

  set x(x: number) {
    if (this.writeX(x)) this.moved();
  }

  get y(): number {
    return this._y;
  }

  set y(y: number) {
    if (this.writeY(y)) this.moved();
  }

  /** Negative values mirror. */
  get scaleX(): number {
    return this._scaleX;
  }

  set scaleX(scale: number) {
    if (scale === this._scaleX) return;
    this._scaleX = scale;
    this.node.scale.x = scale * this.stretchX;
    this.moved();
  }

  get scaleY(): number {
    return this._scaleY;
  }

  set scaleY(scale: number) {
    if (scale === this._scaleY) return;
    this._scaleY = scale;
    this.node.scale.y = scale * this.stretchY;
    this.moved();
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
    this.moved();
  }

  get anchorY(): number {
    return this._anchorY;
  }

  set anchorY(y: number) {
    if (y === this._anchorY) return;
    this._anchorY = y;
    this.updatePivot();
    this.moved();
  }

  // ── size ──

  get width(): number {
    return this.givenWidth ?? this.naturalSize.width;
  }

  set width(width: number) {
    this.explicitWidth = width;
  }

  get height(): number {
    return this.givenHeight ?? this.naturalSize.height;
  }

  set height(height: number) {
    this.explicitHeight = height;
  }

  /** The width that was written; undefined lets the content decide again. */
  get explicitWidth(): number | undefined {
    return this.writtenWidth;
  }

  set explicitWidth(width: number | undefined) {
    const value = known(width);
    if (value === this.writtenWidth && this.layoutWidth === undefined) return;
    this.writtenWidth = value;
    this.layoutWidth = undefined;
    this.resized();
  }

  get explicitHeight(): number | undefined {
    return this.writtenHeight;
  }

  set explicitHeight(height: number | undefined) {
    const value = known(height);
    if (value === this.writtenHeight && this.layoutHeight === undefined) return;
    this.writtenHeight = value;
    this.layoutHeight = undefined;
    this.resized();
  }

  /** The width that somebody outside has fixed, if anybody has. */
  protected get givenWidth(): number | undefined {
    return this.layoutWidth ?? this.writtenWidth;
  }

  protected get givenHeight(): number | undefined {
    return this.layoutHeight ?? this.writtenHeight;
  }

  /** The size that the content needs. Text that wraps may look at `givenWidth`. */
  protected abstract measure(): Size;

  /** The content has changed, and with it perhaps what `measure` answers. */
  protected contentChanged(): void {
    picture.changed = true;
    if (this.measured) {
      this.measured = null;
      this.sizeMayDiffer();
    }
  }

  /** The size from outside has changed: the place to stretch, wrap or lay out. */
  protected sizeGiven(): void {}

  /** Tells whoever depends on the size of this object. */
  protected sizeMayDiffer(): void {
    this._parent?.childResized();
  }

  private get naturalSize(): Size {
    if (!this.measured) {
      const { width, height } = this.measure();
      const limits = this.constraints;
      this.measured = limits
        ? {
            width: clamp(width, limits.minWidth, limits.maxWidth),
            height: clamp(height, limits.minHeight, limits.maxHeight),
          }
        : { width, height };
    }
    return this.measured;
  }

  private resized(): void {
    picture.changed = true;
    this.measured = null;
    this.sizeGiven();
    this.sizeMayDiffer();
  }

  private writeX(x: number): boolean {
    const value = DisplayObject.wholePixels ? Math.trunc(x) : x;
    if (value === this._x) return false;
    this._x = value;
    this.node.position.x = value;
    picture.changed = true;
    return true;
  }

  private writeY(y: number): boolean {
    const value = DisplayObject.wholePixels ? Math.trunc(y) : y;
    if (value === this._y) return false;
    this._y = value;
    this.node.position.y = value;
    picture.changed = true;
    return true;
  }

  private moved(): void {
    picture.changed = true;
    this._parent?.childMoved();
  }

  // ── what layouts use ──

  /** Off: no layout moves or counts the object. */
  get includeInLayout(): boolean {
    return this.inLayout;
  }

  set includeInLayout(included: boolean) {
    if (included === this.inLayout) return;
    this.inLayout = included;
    this._parent?.childResized();
  }

  private setConstraint(name: keyof Constraints, value: number | undefined): void {
    if (value === this.constraints?.[name]) return;
    this.constraints ??= {};
    this.constraints[name] = value;
    this.measured = null;
    if (value === undefined) this.layoutWidth = this.layoutHeight = undefined;
    this.sizeMayDiffer();
  }

  /** Whether any constraint needs the parent's size. */
  get constrained(): boolean {
    return this.constraints !== null && this.inLayout;
  }

  /** Width in the parent's pixels. */
  get outerWidth(): number {
    return this.width * Math.abs(this._scaleX);
  }

  get outerHeight(): number {
    return this.height * Math.abs(this._scaleY);
  }

  /** Left edge in the parent; x itself is the place of the anchor. */
  get outerX(): number {
    return this._x - this.anchorOffsetX;
  }

  get outerY(): number {
    return this._y - this.anchorOffsetY;
  }

  /** Size in the parent's pixels as if no layout had stretched the object. */
  get preferredSize(): Size {
    return {
      width: (this.writtenWidth ?? this.naturalSize.width) * Math.abs(this._scaleX),
      height: (this.writtenHeight ?? this.naturalSize.height) * Math.abs(this._scaleY),
    };
  }

  /** A layout gives a size in the parent's pixels, or undefined to leave the object its own. */
  setLayoutSize(outerWidth: number | undefined, outerHeight: number | undefined): void {
    const limits = this.constraints;
    const width =
      outerWidth === undefined
        ? undefined
        : clamp(outerWidth / (Math.abs(this._scaleX) || 1), limits?.minWidth, limits?.maxWidth);
    const height =
      outerHeight === undefined
        ? undefined
        : clamp(outerHeight / (Math.abs(this._scaleY) || 1), limits?.minHeight, limits?.maxHeight);
    if (width === this.layoutWidth && height === this.layoutHeight) return;
    this.layoutWidth = width;
    this.layoutHeight = height;
    picture.changed = true;
    this.sizeGiven();
    const before = this.measured;
    if (!before) return;
    // Wrapped text grows higher as it gets narrower, and its parent with it.
    this.measured = null;
    const after = this.naturalSize;
    if (after.width !== before.width || after.height !== before.height) this.sizeMayDiffer();
  }

  /** A layout puts the left and the upper edge there; undefined leaves the object where it is. */
  setLayoutPosition(left: number | undefined, top: number | undefined): void {
    // The parent knows: it is laying out.
    if (left !== undefined) this.writeX(left + this.anchorOffsetX);
    if (top !== undefined) this.writeY(top + this.anchorOffsetY);
  }

  private get anchorOffsetX(): number {
    return (this._scaleX < 0 ? this._anchorX - this.width : this._anchorX) * this._scaleX;
  }

  private get anchorOffsetY(): number {
    return (this._scaleY < 0 ? this._anchorY - this.height : this._anchorY) * this._scaleY;
  }

  // ── look ──

  get alpha(): number {
    return this.node.alpha;
  }

  set alpha(alpha: number) {
    this.node.alpha = alpha;
    picture.changed = true;
  }

  get visible(): boolean {
    return this.node.visible;
  }

  set visible(visible: boolean) {
    this.node.visible = visible;
    picture.changed = true;
  }

  /** Whether the object and all its ancestors are visible. */
  get isVisible(): boolean {
    for (let object: DisplayObject | null = this; object; object = object._parent)
      if (!object.visible) return false;
    return true;
  }

  get blendMode(): 'normal' | 'add' {
    return this.node.blendMode === 'add' ? 'add' : 'normal';
  }

  set blendMode(mode: 'normal' | 'add') {
    this.node.blendMode = mode;
    picture.changed = true;
  }

  get filters(): ColorMatrixFilter[] | null {
    return this._filters;
  }

  set filters(filters: ColorMatrixFilter[] | null | undefined) {
    this._filters = filters?.length ? filters : null;
    picture.changed = true;
    // Shaders exist in a browser only.
    if (typeof document !== 'undefined')
      this.node.filters = this._filters?.map((filter) => filter.pixi) ?? [];
  }

  /** Shows only what lies within a rectangle, or within the drawn parts of another object. */
  get mask(): DisplayObject | Rect | null {
    return this._mask;
  }

  set mask(mask: DisplayObject | Rect | null | undefined) {
    const old = this._mask;
    if (old instanceof DisplayObject) {
      old.maskedObjects--;
      if (!old._parent) old.node.removeFromParent();
    }
    this._mask = mask ?? null;
    if (mask instanceof DisplayObject) mask.maskedObjects++;
    this.applyMask();
  }

  // ── points ──

  /** A point of this object on the stage. */
  localToGlobal(x = 0, y = 0, out = new Point()): Point {
    out.setTo(x, y);
    for (let object: DisplayObject | null = this; object; object = object._parent) object.toParent(out);
    return out;
  }

  /** A point of the stage on this object. */
  globalToLocal(x: number, y: number, out = new Point()): Point {
    if (this._parent) this._parent.globalToLocal(x, y, out);
    else out.setTo(x, y);
    return this.fromParent(out);
  }

  /** The box around this object, children included, as `other` sees it. */
  getBoundsIn(other: DisplayObject, out = new Rect()): Rect {
    const bounds = new Bounds();
    this.addBoxTo(bounds, (point) => {
      this.localToGlobal(point.x, point.y, point);
      other.globalToLocal(point.x, point.y, point);
    });
    return bounds.writeTo(out);
  }

  /** Adds the corners of what is drawn, each taken through `map`. */
  addBoxTo(bounds: Bounds, map: (point: Point) => void): void {
    const { x, y, width, height } = this.ownBox;
    for (const [cornerX, cornerY] of [
      [x, y],
      [x + width, y],
      [x, y + height],
      [x + width, y + height],
    ]) {
      map(scratch.setTo(cornerX, cornerY));
      bounds.add(scratch.x, scratch.y);
    }
  }

  /** The object's own rectangle in its own pixels. */
  protected get ownBox(): Rect {
    return new Rect(this._scrollX, this._scrollY, this.width, this.height);
  }

  toParent(point: Point): Point {
    const x = (point.x - this._anchorX - this._scrollX) * this._scaleX;
    const y = (point.y - this._anchorY - this._scrollY) * this._scaleY;
    if (this._rotation % 360 === 0) return point.setTo(x + this._x, y + this._y);
    const cos = Math.cos(this._rotation * RADIANS);
    const sin = Math.sin(this._rotation * RADIANS);
    return point.setTo(x * cos - y * sin + this._x, x * sin + y * cos + this._y);
  }

  fromParent(point: Point): Point {
    let x = point.x - this._x;
    let y = point.y - this._y;
    if (this._rotation % 360 !== 0) {
      const cos = Math.cos(this._rotation * RADIANS);
      const sin = Math.sin(this._rotation * RADIANS);
      [x, y] = [x * cos + y * sin, y * cos - x * sin];
    }
    return point.setTo(
      x / this._scaleX + this._anchorX + this._scrollX,
      y / this._scaleY + this._anchorY + this._scrollY,
    );
  }

  // ── touch ──

  /** Whether the object, or anything in it, lies under this point of the stage. */
  hitTestPoint(stageX: number, stageY: number): boolean {
    const point = this.globalToLocal(stageX, stageY);
    return this.hitThroughMask(point.x, point.y) !== null;
  }

  /** The object that a touch at this point of the parent would reach; it may be one that takes no touch. */
  hitFromParent(x: number, y: number): DisplayObject | null {
    if (!this.visible || this.maskedObjects > 0 || !this._scaleX || !this._scaleY) return null;
    const point = this.fromParent(new Point(x, y));
    return this.hitThroughMask(point.x, point.y);
  }

  /** The hit object at a point of this object's own: itself, or in a container one of its children. */
  protected hit(x: number, y: number): DisplayObject | null {
    return this.ownBox.contains(x, y) ? this : null;
  }

  private hitThroughMask(x: number, y: number): DisplayObject | null {
    const mask = this._mask;
    if (mask instanceof Rect) return mask.contains(x, y) ? this.hit(x, y) : null;
    if (mask) {
      // A mask without a parent lies on the object itself.
      const point = this.localToGlobal(x, y);
      if (mask._parent) mask.globalToLocal(point.x, point.y, point);
      else mask.fromParent(point.setTo(x, y));
      if (!mask.hit(point.x, point.y)) return null;
    }
    return this.hit(x, y);
  }

  // ── life ──

  removeFromParent(): void {
    this._parent?.removeChild(this);
  }

  /** Takes the object off the screen for good and drops its listeners. Twice is fine. */
  dispose(): void {
    if (this.disposed) return;
    this.disposed = true;
    this.removeFromParent();
    this.removeAllListeners();
    this.mask = null;
    this.filters = null;
    if (this.node instanceof ViewContainer) this.node.unload();
  }

  /** Runs when the object has come onto the stage, before any listener hears of it. */
  protected onAddedToStage(): void {}

  /** Runs when the object has left the stage, before any listener hears of it. `stage` can still be read. */
  protected onRemovedFromStage(): void {}

  protected override get eventParent(): EventDispatcher | null {
    return this._parent;
  }

  protected override listenersChanged(type: string): void {
    if (type !== Events.ENTER_FRAME) return;
    if (this.hasEventListener(type)) clock.onFrame(this.enterFrame, this);
    else clock.offFrame(this.enterFrame, this);
  }

  private enterFrame(): void {
    this.dispatch(Events.ENTER_FRAME);
  }

  /** For containers: a new parent, or none. Whoever comes to a stage or leaves one is told, with all below. */
  setParent(parent: Container | null): void {
    this._parent = parent;
    const stage = parent?.stage ?? null;
    if (stage === this._stage) return;
    const family: DisplayObject[] = [];
    this.collectFamily(family);
    if (stage) {
      for (const member of family) member._stage = stage;
      for (const member of family) member.announceStage();
    } else {
      for (const member of family) member.announceLeaving();
      // A listener may have put some of them back. Parents come first in the list.
      for (const member of family) member._stage = member._parent?._stage ?? null;
    }
  }

  /** This object and all below it, parents first. */
  collectFamily(family: DisplayObject[]): void {
    family.push(this);
  }

  /** Only for the stage, which is on itself. */
  protected beStage(stage: Stage): void {
    this._stage = stage;
    this.announced = true;
  }

  private announceStage(): void {
    if (this.announced || !this._stage) return;
    this.announced = true;
    this.onAddedToStage();
    this.dispatch(Events.ADDED_TO_STAGE);
  }

  private announceLeaving(): void {
    if (!this.announced) return;
    this.announced = false;
    this.onRemovedFromStage();
    this.dispatch(Events.REMOVED_FROM_STAGE);
  }

  // ── node ──

  /** Draws the picture larger or smaller than it is, without touching the object's own scale. */
  protected stretch(x: number, y: number): void {
    if (x === this.stretchX && y === this.stretchY) return;
    this.stretchX = x;
    this.stretchY = y;
    this.node.scale.set(this._scaleX * x, this._scaleY * y);
    this.updatePivot();
  }

  /** Moves the content within the object's box; points of the object count from the content. */
  protected setScroll(x: number, y: number): void {
    this._scrollX = x;
    this._scrollY = y;
    this.updatePivot();
    picture.changed = true;
  }

  /** Draws with another kind of node from now on. */
  protected replaceNode(node: PixiNode): void {
    const old = this.node;
    if (node === old) return;
    this.node = node;
    node.position.copyFrom(old.position);
    node.scale.copyFrom(old.scale);
    node.pivot.copyFrom(old.pivot);
    node.rotation = old.rotation;
    node.alpha = old.alpha;
    node.visible = old.visible;
    node.blendMode = old.blendMode;
    this.filters = this._filters;
    this.rectMask?.remove();
    this.rectMask = null;
    old.mask = null;
    this.applyMask();
    const place = old.parent;
    if (place) {
      place.addChildAt(node, place.getChildIndex(old));
      old.removeFromParent();
    }
    old.destroy();
    picture.changed = true;
  }

  private updatePivot(): void {
    this.node.pivot.set(
      (this._anchorX + this._scrollX) / (this.stretchX || 1),
      (this._anchorY + this._scrollY) / (this.stretchY || 1),
    );
  }

  private applyMask(): void {
    picture.changed = true;
    const mask = this._mask;
    if (mask instanceof Rect) {
      this.rectMask ??= new RectMask(this.node);
      this.rectMask.update(mask, this.stretchX, this.stretchY);
      return;
    }
    this.rectMask?.remove();
    this.rectMask = null;
    // PixiJS needs the mask somewhere in its tree: without a parent it lies on the object itself.
    if (mask && !mask.node.parent) hangOn(this.node, mask.node);
    this.node.mask = mask?.node ?? null;
  }
}

/** Skins and old habits write NaN for "none". */
function known(value: number | undefined): number | undefined {
  return value === undefined || value === null || Number.isNaN(value) ? undefined : value;
}
