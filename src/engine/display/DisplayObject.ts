import { Bounds } from './Bounds.ts';
import type { ColorMatrixFilter } from './ColorMatrixFilter.ts';
import { Glance } from './Glance.ts';
import { Point } from './Point.ts';
import { picture } from './picture.ts';
import { type Container as PixiNode, ViewContainer } from './pixi.ts';
import { Rect } from './Rect.ts';
import { hangOn, RectMask } from './RectMask.ts';
import { Sized } from './Sized.ts';

/**
 * What the screen shows: one node of PixiJS with the manner that the game expects. Where it is stands in `Placed`, how
 * large it is in `Sized`, when it comes and goes in `StageMember`; here is how it looks and what touches it takes.
 */
export abstract class DisplayObject extends Sized {
  name = '';
  /** Off: never the target of a touch; what lies below is. */
  touchEnabled = true;
  /** Takes touches only where the picture is not transparent. */
  pixelHitTest = false;

  private _filters: ColorMatrixFilter[] | null = null;
  private _mask: DisplayObject | Rect | null = null;
  private rectMask: RectMask | null = null;
  private ownGlance: Glance | null = null;
  /** How many objects this one is the mask of; then it is not drawn itself. */
  private masked = 0;

  // ── look ──

  /** How it looks for the moment, apart from where it is. */
  get glance(): Glance {
    this.ownGlance ??= new Glance(this);
    return this.ownGlance;
  }

  get alpha(): number {
    return this.node.alpha;
  }

  set alpha(alpha: number) {
    if (alpha === this.node.alpha) return;
    this.node.alpha = alpha;
    picture.changed = true;
  }

  get visible(): boolean {
    return this.node.visible;
  }

  set visible(visible: boolean) {
    if (visible === this.node.visible) return;
    this.node.visible = visible;
    picture.changed = true;
    // Only now it is given its place.
    if (visible && !this.includeInLayout) this.parent?.childResized();
  }

  /** Whether the object and all its ancestors are visible. */
  get isVisible(): boolean {
    for (let object: DisplayObject | null = this; object; object = object.parent) {
      if (!object.visible) return false;
    }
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
    if (!filters?.length && !this._filters) return;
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
      old.masked--;
      if (!old.parent) old.node.removeFromParent();
    }
    this._mask = mask ?? null;
    if (mask instanceof DisplayObject) mask.masked++;
    this.applyMask();
  }

  // ── touch ──

  /** Whether the object, or anything in it, lies under this point of the stage. */
  hitTestPoint(stageX: number, stageY: number): boolean {
    return this.hitWithinMask(this.globalToLocal(stageX, stageY)) !== null;
  }

  /** The object that a touch at this point of the parent would reach; it may be one that takes no touch. */
  hitFromParent(x: number, y: number): DisplayObject | null {
    if (!this.visible || this.masked > 0 || !this.scaleX || !this.scaleY) return null;
    return this.hitWithinMask(this.fromParent(new Point(x, y)));
  }

  /** The hit object at a point of this object's own: itself, or in a container one of its children. */
  protected hit(x: number, y: number): DisplayObject | null {
    return this.ownBox.contains(x, y) ? this : null;
  }

  private hitWithinMask({ x, y }: Point): DisplayObject | null {
    return this.maskShows(x, y) ? this.hit(x, y) : null;
  }

  private maskShows(x: number, y: number): boolean {
    const mask = this._mask;
    if (!mask || mask instanceof Rect) return !mask || mask.contains(x, y);
    // A mask without a parent lies on the object itself.
    const point = mask.parent ? this.localToGlobal(x, y) : new Point(x, y);
    if (mask.parent) mask.globalToLocal(point.x, point.y, point);
    else mask.fromParent(point);
    return mask.hit(point.x, point.y) !== null;
  }

  // ── bounds ──

  /** The box around this object, children included, as `other` sees it. */
  getBoundsIn(other: DisplayObject, out = new Rect()): Rect {
    const bounds = new Bounds();
    this.visitCorners((point) => {
      this.localToGlobal(point.x, point.y, point);
      other.globalToLocal(point.x, point.y, point);
      bounds.add(point.x, point.y);
    });
    return bounds.writeTo(out);
  }

  /** Shows `visit` the corners of all that can be seen, as points of this object. */
  visitCorners(visit: (corner: Point) => void): void {
    const clip = this._mask;
    if (!(clip instanceof Rect)) {
      this.visitContent(visit);
      return;
    }
    const bounds = new Bounds();
    this.visitContent(({ x, y }) => bounds.add(x, y));
    visitBox(bounds.writeTo(new Rect()).intersection(clip), visit);
  }

  protected visitContent(visit: (corner: Point) => void): void {
    visitBox(this.ownBox, visit);
  }

  /** The object's own rectangle in its own pixels. */
  protected get ownBox(): Rect {
    const { x, y } = this.scroll;
    return new Rect(x, y, this.width, this.height);
  }

  // ── life ──

  override removeFromParent(): void {
    this.parent?.removeChild(this);
  }

  override dispose(): void {
    if (this.disposed) return;
    super.dispose();
    this.mask = null;
    this.filters = null;
    // The node stays: a late tween may still write to it.
    if (this.node instanceof ViewContainer) this.node.unload();
  }

  /** Draws with another kind of node from now on. */
  protected replaceNode(node: PixiNode): void {
    const old = this.node;
    this.rectMask?.remove();
    this.rectMask = null;
    old.mask = null;
    this.node = node;
    node.position.copyFrom(old.position);
    node.scale.copyFrom(old.scale);
    node.pivot.copyFrom(old.pivot);
    node.rotation = old.rotation;
    node.alpha = old.alpha;
    node.visible = old.visible;
    node.renderable = old.renderable;
    node.blendMode = old.blendMode;
    this.filters = this._filters;
    this.applyMask();
    old.parent?.addChildAt(node, old.parent.getChildIndex(old));
    old.destroy();
  }

  protected override stretch(x: number, y: number): void {
    super.stretch(x, y);
    // A clip is in the object's pixels, not in those of the stretched picture.
    if (this._mask instanceof Rect) this.applyMask();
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
    // PixiJS needs the mask somewhere in its tree.
    if (mask && !mask.node.parent) hangOn(this.node, mask.node);
    this.node.mask = mask?.node ?? null;
  }
}

function visitBox({ x, y, right, bottom }: Rect, visit: (corner: Point) => void): void {
  visit(new Point(x, y));
  visit(new Point(right, y));
  visit(new Point(x, bottom));
  visit(new Point(right, bottom));
}
