import { constrain } from '../display/constraints.ts';
import { Container, type DisplayObject, Rect } from '../display/index.ts';
import { Events } from '../events/index.ts';
import type { Layout } from '../skin/layouts.ts';
import { type Box, measureBoxes, placeBoxes, type Size } from './arrange.ts';
import { Rectangle } from './Rectangle.ts';

/** Holds children and places them: by a layout, or without one by each child's constraints. */
export class Group extends Container {
  /** The layout as it was set, and the same for others: what they write there lays out anew. */
  protected settings: Layout | null = null;
  #watched: Layout | null = null;
  #content: Size | null = null;
  #clipped = false;
  #clipRadius = 0;
  #h = 0;
  #v = 0;

  /** The group's own copy. Its fields can be changed at any time: `(list.layout as TileLayout).columns = 3`. */
  get layout(): Layout | null {
    return this.#watched;
  }

  set layout(layout: Layout | null | undefined) {
    this.settings = layout ? { ...layout } : null;
    this.#watched = this.settings && this.#watch(this.settings);
    this.layoutChanged();
  }

  /** Shows nothing outside the group's own size. */
  get clip(): boolean {
    return this.#clipped;
  }

  set clip(clip: boolean) {
    if (clip === this.#clipped) return;
    this.#clipped = clip;
    if (!clip) this.mask = null;
    this.#updateClip();
    this.invalidateLayout();
  }

  /** Rounds the corners of a group that clips. Costs more than a plain one: for a few pictures, not for rows. */
  get clipRadius(): number {
    return this.#clipRadius;
  }

  set clipRadius(radius: number) {
    this.#clipRadius = radius;
    this.clip = radius > 0;
    this.#updateClip();
  }

  /** The room that the children take, which may be more than the group's own. */
  get contentWidth(): number {
    return this.#contentSize.width;
  }

  get contentHeight(): number {
    return this.#contentSize.height;
  }

  /** How far the content has been moved up, in pixels. */
  get scrollV(): number {
    return this.#v;
  }

  set scrollV(scrollV: number) {
    this.#scrollTo(this.#h, scrollV);
  }

  get scrollH(): number {
    return this.#h;
  }

  set scrollH(scrollH: number) {
    this.#scrollTo(scrollH, this.#v);
  }

  /** Runs after the content has been scrolled. */
  protected scrolled(): void {
    this.dispatch(Events.SCROLL);
  }

  /** Works out the room that the content takes. */
  protected measureContent(): Size {
    const { settings } = this;
    return settings ? measureBoxes(settings, this.#boxes, this.givenWidth) : super.measure();
  }

  /** Runs when a field of the layout has changed. */
  protected layoutChanged(): void {
    this.contentChanged();
    this.invalidateLayout();
  }

  protected override measure(): Size {
    return this.measureContent();
  }

  protected override contentChanged(): void {
    this.#content = null;
    super.contentChanged();
  }

  protected override sizeGiven(): void {
    this.#content = null;
    super.sizeGiven();
  }

  protected override get placesChildren(): boolean {
    return (
      this.settings !== null ||
      this.#clipped ||
      super.placesChildren ||
      this.hasEventListener(Events.LAYOUT_COMPLETE)
    );
  }

  protected override updateLayout(width: number, height: number): void {
    if (this.settings) this.placeByLayout(this.settings, width, height);
    else super.updateLayout(width, height);
    this.#updateClip();
    this.dispatch(Events.LAYOUT_COMPLETE);
  }

  /** Sizes and places the children as the layout says. */
  protected placeByLayout(layout: Layout, width: number, height: number): void {
    const children = this.#laidOut;
    const places = placeBoxes(layout, children.map(boxOf), { width, height });
    for (const [index, place] of places.entries()) {
      children[index].setLayoutSize(place.width, place.height);
      children[index].setLayoutPosition(place.x, place.y);
    }
    if (children.length < this.children.length)
      for (const child of this.children) if (!child.includeInLayout) constrain(child, width, height);
  }

  get #contentSize(): Size {
    this.#content ??= this.measureContent();
    return this.#content;
  }

  get #laidOut(): DisplayObject[] {
    return this.children.filter((child) => child.includeInLayout);
  }

  get #boxes(): Box[] {
    return this.#laidOut.map(boxOf);
  }

  #scrollTo(h: number, v: number): void {
    if (h === this.#h && v === this.#v) return;
    this.#h = h;
    this.#v = v;
    this.setScroll(h, v);
    this.#updateClip();
    this.scrolled();
  }

  #updateClip(): void {
    if (!this.#clipped) return;
    if (!this.#clipRadius) this.mask = new Rect(this.#h, this.#v, this.width, this.height);
    else {
      const shape = this.mask instanceof Rectangle ? this.mask : new Rectangle();
      Object.assign(shape, { radius: this.#clipRadius, color: 0, width: this.width, height: this.height });
      this.mask = shape;
    }
  }

  #watch(settings: Layout): Layout {
    return new Proxy(settings, {
      set: (target, name, value) => {
        if (Reflect.get(target, name) !== value) {
          Reflect.set(target, name, value);
          this.layoutChanged();
        }
        return true;
      },
    });
  }
}

function boxOf(child: DisplayObject): Box {
  const { width, height } = child.preferredSize;
  const { percentWidth, percentHeight, visible } = child;
  return { width, height, percentWidth, percentHeight, visible };
}
