import { type Constraints, clamp, constraintNames, unconstrained } from './constraints.ts';
import { Placed } from './Placed.ts';
import { picture } from './picture.ts';
import type { Size } from './Rect.ts';

/**
 * Has a size. `width` is, in this order: what the parent's layout gave, what was written, what the content needs.
 *
 * A class with content of its own overrides `measure`, calls `contentChanged()` when the answer may have changed, and
 * overrides `sizeGiven()` to follow a size from outside.
 */
export abstract class Sized extends Placed implements Constraints {
  static {
    for (const name of constraintNames) {
      Object.defineProperty(Sized.prototype, name, {
        get(this: Sized) {
          return this.constraints?.[name];
        },
        set(this: Sized, value: number | undefined) {
          this.setConstraint(name, known(value));
        },
      });
    }
  }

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

  // With values from the start, all objects of a class have one form.
  private writtenWidth: number | undefined = undefined;
  private writtenHeight: number | undefined = undefined;
  private layoutWidth: number | undefined = undefined;
  private layoutHeight: number | undefined = undefined;
  /** Kept while somebody relies on it: who has read a size is told when it changes. */
  private measured: Size | null = null;
  private constraints: Constraints | null = null;
  private inLayout = true;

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

  // ── for classes with content ──

  /** The size that the content needs. Text that wraps may look at `givenWidth`. */
  protected abstract measure(): Size;

  /** The content has changed, and with it perhaps what `measure` answers. */
  protected contentChanged(): void {
    picture.changed = true;
    if (!this.measured) return;
    this.measured = null;
    this.sizeMayDiffer();
  }

  /** The size from outside has changed: the place to stretch, wrap or lay out. */
  protected sizeGiven(): void {}

  /** The width that somebody outside has fixed, if anybody has. */
  protected get givenWidth(): number | undefined {
    return this.layoutWidth ?? this.writtenWidth;
  }

  protected get givenHeight(): number | undefined {
    return this.layoutHeight ?? this.writtenHeight;
  }

  /** Tells whoever depends on the size of this object. */
  protected sizeMayDiffer(): void {
    this.parent?.childResized();
  }

  // ── for layouts ──

  /** Off: no layout counts the object or gives it a place among the others. Its own constraints hold. */
  get includeInLayout(): boolean {
    return this.inLayout;
  }

  set includeInLayout(included: boolean) {
    if (included === this.inLayout) return;
    this.inLayout = included;
    this.parent?.childResized();
  }

  /** What the parent's layout has to see to, if anything. */
  get layoutWishes(): Readonly<Constraints> | null {
    return this.constraints;
  }

  /** Width in the parent's pixels. */
  get outerWidth(): number {
    return this.width * Math.abs(this.scaleX);
  }

  get outerHeight(): number {
    return this.height * Math.abs(this.scaleY);
  }

  /** Left edge in the parent; x itself is the place of the anchor. */
  get outerX(): number {
    return this.x - this.edgeToAnchorX;
  }

  get outerY(): number {
    return this.y - this.edgeToAnchorY;
  }

  /** Size in the parent's pixels as if no layout had stretched the object. */
  get preferredSize(): Size {
    return {
      width: (this.writtenWidth ?? this.naturalSize.width) * Math.abs(this.scaleX),
      height: (this.writtenHeight ?? this.naturalSize.height) * Math.abs(this.scaleY),
    };
  }

  /** A layout gives a size in the parent's pixels, or undefined to leave the object its own. */
  setLayoutSize(outerWidth: number | undefined, outerHeight: number | undefined): void {
    const limits = this.constraints;
    const width = inner(outerWidth, this.scaleX, limits?.minWidth, limits?.maxWidth);
    const height = inner(outerHeight, this.scaleY, limits?.minHeight, limits?.maxHeight);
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
    if (left !== undefined) this.writeX(left + this.edgeToAnchorX);
    if (top !== undefined) this.writeY(top + this.edgeToAnchorY);
  }

  private get edgeToAnchorX(): number {
    return (this.scaleX < 0 ? this.anchorX - this.width : this.anchorX) * this.scaleX;
  }

  private get edgeToAnchorY(): number {
    return (this.scaleY < 0 ? this.anchorY - this.height : this.anchorY) * this.scaleY;
  }

  private get naturalSize(): Size {
    if (!this.measured) {
      const { width, height } = this.measure();
      const limits = this.constraints;
      this.measured = {
        width: limits ? clamp(width, limits.minWidth, limits.maxWidth) : width,
        height: limits ? clamp(height, limits.minHeight, limits.maxHeight) : height,
      };
    }
    return this.measured;
  }

  private resized(): void {
    picture.changed = true;
    this.measured = null;
    this.sizeGiven();
    this.sizeMayDiffer();
  }

  private setConstraint(name: keyof Constraints, value: number | undefined): void {
    if (value === this.constraints?.[name]) return;
    this.constraints ??= unconstrained();
    this.constraints[name] = value;
    this.measured = null;
    if (value === undefined) this.layoutWidth = this.layoutHeight = undefined;
    this.sizeMayDiffer();
  }
}

/** Skins and old habits write NaN for "none". */
function known(value: number | undefined): number | undefined {
  return value === undefined || value === null || Number.isNaN(value) ? undefined : value;
}

function inner(outer: number | undefined, scale: number, min?: number, max?: number): number | undefined {
  return outer === undefined ? undefined : clamp(outer / (Math.abs(scale) || 1), min, max);
}
