import { Events } from '../events/index.ts';
import { constrain, measureChildren } from './constraints.ts';
import { DisplayObject } from './DisplayObject.ts';
import type { Point } from './Point.ts';
import { picture } from './picture.ts';
import { Container as PixiContainer, RenderLayer } from './pixi.ts';
import type { Size } from './Rect.ts';
import type { StageMember } from './StageMember.ts';

/** Layouts that depend on each other's sizes settle in two or three rounds; more means that they never will. */
const MAX_ROUNDS = 10;

/**
 * An object made of others. Children with constraints follow its size.
 *
 * To lay out children in another way, override
 * - `measure()`: the size that the content needs while nobody gives one;
 * - `updateLayout(width, height)`: size and place the children with their `setLayoutSize` and `setLayoutPosition`;
 * - `placesChildren`: true if `updateLayout` has work to do (by default: if any child has constraints).
 * and call `invalidateLayout()` when a setting changes that they use, `contentChanged()` when it changes the size.
 * Layouts run from the top down before the next frame is drawn; `layoutNow()` runs them at once.
 */
export class Container extends DisplayObject {
  /** Off: a touch on the children hits the container itself. */
  touchChildren = true;
  /** Names the colours that everything in here takes for `colorRole`s. Set before it is shown. */
  palette = '';
  private readonly list: DisplayObject[] = [];
  /** Where those are drawn that `drawOnTop` was asked for. */
  private onTop: RenderLayer | null = null;
  private layoutDirty = false;
  private dirtyBelow = false;
  private lastWidth = 0;
  private lastHeight = 0;

  constructor() {
    super(new PixiContainer());
  }

  get children(): readonly DisplayObject[] {
    return this.list;
  }

  get numChildren(): number {
    return this.list.length;
  }

  /**
   * Has this part of the picture put together apart from the rest, which then doesn't mind what comes and goes here.
   * Worth it for the few containers where something does on nearly every frame.
   */
  drawApart(): void {
    // It keeps whatever has come or changed until the next picture. Where nobody draws, that would be for ever.
    if (typeof document !== 'undefined') this.node.enableRenderGroup();
  }

  /** Draws something that lies deeper in this container above all else in it, until the answer is called. */
  drawOnTop(object: DisplayObject): () => void {
    this.onTop ??= this.node.addChild(new RenderLayer());
    this.onTop.attach(object.node);
    picture.changed = true;
    return () => {
      this.onTop?.detach(object.node);
      picture.changed = true;
    };
  }

  // ── children ──

  /** Takes the child off its old parent. One that is here already moves to the top, which is no removal. */
  addChild<T extends DisplayObject>(child: T): T {
    return this.addChildAt(child, this.list.length);
  }

  addChildAt<T extends DisplayObject>(child: T, index: number): T {
    if (child.parent === this) {
      this.setChildIndex(child, index);
      return child;
    }
    if (child instanceof Container && child.contains(this)) {
      throw new Error('An object cannot hold one that it lies in.');
    }
    child.removeFromParent();
    const place = within(index, this.list.length);
    this.list.splice(place, 0, child);
    this.node.addChildAt(child.node, place);
    this.childResized();
    child.setParent(this);
    if (child instanceof Container && child.needsLayout) this.markBelow();
    return child;
  }

  removeChild<T extends DisplayObject>(child: T): T {
    const index = this.list.indexOf(child);
    if (index < 0) return child;
    this.list.splice(index, 1);
    this.node.removeChild(child.node);
    this.childResized();
    child.setParent(null);
    return child;
  }

  removeChildAt(index: number): DisplayObject | undefined {
    const child = this.list[index];
    return child && this.removeChild(child);
  }

  removeChildren(): void {
    for (const child of this.list.toReversed()) this.removeChild(child);
  }

  getChildAt(index: number): DisplayObject | undefined {
    return this.list[index];
  }

  /** −1 for one that is not here. */
  getChildIndex(child: DisplayObject): number {
    return this.list.indexOf(child);
  }

  setChildIndex(child: DisplayObject, index: number): void {
    const old = this.list.indexOf(child);
    const place = within(index, this.list.length - 1);
    if (old < 0 || old === place) return;
    this.list.splice(old, 1);
    this.list.splice(place, 0, child);
    this.node.addChildAt(child.node, place);
    this.childResized();
  }

  getChildByName(name: string): DisplayObject | undefined {
    return this.list.find((child) => child.name === name);
  }

  /** Whether the object is this one or lies in it at any depth. */
  contains(object: unknown): boolean {
    for (let up = object instanceof DisplayObject ? object : null; up; up = up.parent)
      if (up === this) return true;
    return false;
  }

  /** Lets go of the children, which may live on elsewhere. */
  override dispose(): void {
    if (this.disposed) return;
    super.dispose();
    this.removeChildren();
  }

  // ── layout ──

  /** Lays out before the next frame is drawn. */
  invalidateLayout(): void {
    if (this.layoutDirty) return;
    this.layoutDirty = true;
    picture.changed = true;
    this.parent?.markBelow();
  }

  /** Lays out this container and all below it at once. */
  layoutNow(): void {
    for (let round = 0; round < MAX_ROUNDS && this.needsLayout; round++) this.runLayout();
  }

  /** A child has another size, or there are other children. */
  childResized(): void {
    this.contentChanged();
    this.invalidateLayout();
  }

  /** A child has moved by itself. */
  childMoved(): void {
    this.contentChanged();
  }

  protected override measure(): Size {
    return measureChildren(this.list);
  }

  protected get placesChildren(): boolean {
    return this.list.some((child) => child.layoutWishes);
  }

  protected updateLayout(width: number, height: number): void {
    for (const child of this.list) constrain(child, width, height);
  }

  protected override sizeGiven(): void {
    this.invalidateLayout();
  }

  protected override sizeMayDiffer(): void {
    this.invalidateLayout();
    super.sizeMayDiffer();
  }

  private get needsLayout(): boolean {
    return this.layoutDirty || this.dirtyBelow;
  }

  private markBelow(): void {
    if (this.dirtyBelow) return;
    this.dirtyBelow = true;
    this.parent?.markBelow();
  }

  private runLayout(): void {
    if (this.layoutDirty) {
      this.layoutDirty = false;
      // Whoever reads a size is told of its changes, so nobody reads it without need.
      if (this.placesChildren) this.updateLayout(this.width, this.height);
      if (this.hasEventListener(Events.RESIZE)) this.announceSize();
    }
    if (!this.dirtyBelow) return;
    this.dirtyBelow = false;
    for (const child of this.list.slice())
      if (child instanceof Container && child.needsLayout) child.runLayout();
  }

  /** Raises RESIZE if the size is another than the last time. */
  protected announceSize(): void {
    const { width, height } = this;
    if (width === this.lastWidth && height === this.lastHeight) return;
    this.lastWidth = width;
    this.lastHeight = height;
    this.dispatch(Events.RESIZE);
  }

  // ── touch and points ──

  protected override hit(x: number, y: number): DisplayObject | null {
    let touched = false;
    for (let i = this.list.length - 1; i >= 0; i--) {
      const hit = this.list[i].hitFromParent(x, y);
      if (!hit) continue;
      touched = true;
      if (hit.touchEnabled) return this.touchChildren ? hit : this;
    }
    // Children that take no touch still make the container solid.
    return touched || this.takesTouchAt(x, y) ? this : null;
  }

  /** Whether the container takes touches where no child is. */
  protected takesTouchAt(_x: number, _y: number): boolean {
    return false;
  }

  protected override visitContent(visit: (corner: Point) => void): void {
    if (this.givenWidth !== undefined && this.givenHeight !== undefined) super.visitContent(visit);
    for (const child of this.list) {
      if (child.visible) child.visitCorners((corner) => visit(child.toParent(corner)));
    }
  }

  override collectOffspring(family: StageMember[]): void {
    for (const child of this.list) {
      family.push(child);
      child.collectOffspring(family);
    }
  }
}

function within(index: number, length: number): number {
  return index < 0 || index > length ? length : index;
}
