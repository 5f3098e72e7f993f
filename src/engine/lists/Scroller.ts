import { clock, now } from '../clock/index.ts';
import { type DisplayObject, type Stage, type TouchEvent, TREMBLE, type Wheel } from '../display/index.ts';
import { type EngineEvent, Events } from '../events/index.ts';
import { Ease, Tween } from '../tween/index.ts';
import { Component } from '../ui/Component.ts';
import type { Group } from '../ui/Group.ts';
import { ScrollAxis } from './ScrollAxis.ts';
import { ScrollBar } from './ScrollBar.ts';

/** 'auto' scrolls when there is more than fits, 'on' gives way to a finger even then, 'off' never moves by hand. */
export type ScrollPolicy = 'auto' | 'on' | 'off';

interface Finger {
  readonly id: number;
  x: number;
  y: number;
  drags: boolean;
}

/**
 * A window onto a group or list that is larger. The content follows the finger, glides on and springs back at its ends;
 * the mouse wheel moves it, too. Raises CHANGE whenever the content has moved, whoever moved it.
 */
export class Scroller extends Component {
  horizontal: ScrollPolicy = 'auto';
  vertical: ScrollPolicy = 'auto';
  /** Whether lines at its edges show how far it has been scrolled. */
  showsBars = true;
  #content: Group | null = null;
  readonly #across = new ScrollAxis();
  readonly #down = new ScrollAxis();
  readonly #bars = { across: new ScrollBar(false), down: new ScrollBar(true) };
  /** Where `scrollTo` has got to. */
  readonly #ride = { v: 0 };
  #finger: Finger | null = null;
  #glides = false;

  constructor() {
    super();
    this.addChild(this.#bars.across);
    this.addChild(this.#bars.down);
    // Before the content hears it: a cell may keep the touch to itself and still be dragged.
    this.addEventListener(Events.TOUCH_BEGIN, this.#touched, this, true);
    // Another scroller drags with this finger now, or the page has taken it away.
    this.addEventListener(Events.TOUCH_CANCEL, this.#fingerLifted, this, true);
    this.addEventListener(Events.WHEEL, this.#wheelTurned, this);
  }

  get viewport(): Group | null {
    return this.#content;
  }

  set viewport(viewport: Group | null | undefined) {
    const old = this.#content;
    if (viewport === old) return;
    this.stopAnimation();
    if (old) {
      old.removeEventListener(Events.SCROLL, this.#scrolled, this);
      old.removeEventListener(Events.LAYOUT_COMPLETE, this.#keepInside, this);
      old.clip = false;
      old.setLayoutSize(undefined, undefined);
      if (old.parent === this) this.removeChild(old);
    }
    this.#content = viewport ?? null;
    if (!viewport) return;
    viewport.clip = true;
    viewport.addEventListener(Events.SCROLL, this.#scrolled, this);
    viewport.addEventListener(Events.LAYOUT_COMPLETE, this.#keepInside, this);
    this.addChildAt(viewport, this.getChildIndex(this.#bars.across));
  }

  /** Pixels that the content has been moved up. Can be written at any time, and tweened. */
  get scrollV(): number {
    return this.#content?.scrollV ?? 0;
  }

  set scrollV(scrollV: number) {
    if (this.#content) this.#content.scrollV = scrollV;
  }

  get scrollH(): number {
    return this.#content?.scrollH ?? 0;
  }

  set scrollH(scrollH: number) {
    if (this.#content) this.#content.scrollH = scrollH;
  }

  get maxScrollV(): number {
    return Math.max((this.#content?.contentHeight ?? 0) - this.height, 0);
  }

  get maxScrollH(): number {
    return Math.max((this.#content?.contentWidth ?? 0) - this.width, 0);
  }

  /** Moves the content there, at most to its end. */
  scrollTo(scrollV: number, ms = 300): void {
    this.stopAnimation();
    // What was filled just now may reach further.
    this.stage?.layoutNow();
    this.#measureAxes();
    this.#ride.v = this.scrollV;
    Tween.get(this.#ride, { onChange: () => (this.scrollV = this.#ride.v) }).to(
      { v: this.#down.clamp(scrollV) },
      ms,
      Ease.cubicOut,
    );
  }

  /** The content rests where it is. */
  stopAnimation(): void {
    this.#letGo();
    this.#across.halt();
    this.#down.halt();
    Tween.removeTweens(this.#ride);
    this.#rest();
  }

  override dispose(): void {
    if (this.disposed) return;
    this.stopAnimation();
    this.viewport = null;
    this.#bars.across.dispose();
    this.#bars.down.dispose();
    super.dispose();
  }

  // ── layout ──

  protected override get placesChildren(): boolean {
    return true;
  }

  protected override updateLayout(width: number, height: number): void {
    super.updateLayout(width, height);
    this.#content?.setLayoutSize(width, height);
    this.#content?.setLayoutPosition(0, 0);
  }

  /** The whole window scrolls and takes taps, even where the content has gaps. */
  protected override takesTouchAt(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    this.stopAnimation();
  }

  // ── movement ──

  get #moves(): boolean {
    return this.#across.moving || this.#down.moving || this.#outside;
  }

  /** Whether the content has been pulled away from an end. */
  get #outside(): boolean {
    const { scrollH, scrollV } = this;
    return scrollH !== this.#across.clamp(scrollH) || scrollV !== this.#down.clamp(scrollV);
  }

  #measureAxes(): void {
    this.#across.max = this.maxScrollH;
    this.#down.max = this.maxScrollV;
  }

  #canDrag(policy: ScrollPolicy, max: number): boolean {
    // Layouts leave fractions of a pixel.
    return policy === 'on' || (policy === 'auto' && max >= 1);
  }

  #glide(): void {
    if (!this.stage) return;
    this.#glides = true;
    clock.onFrame(this.#step, this);
  }

  #rest(): void {
    this.#glides = false;
    clock.offFrame(this.#step, this);
    this.#comeInside();
  }

  /**
   * Only a finger pulls the content away from its ends. What code writes past them is put right before the next frame
   * is drawn, and not at once: the items that make the position a good one may not be laid out yet.
   */
  #comeInside(): void {
    if (!this.#finger && !this.#glides && this.#outside) this.#content?.invalidateLayout();
  }

  #step(ms: number): void {
    this.#measureAxes();
    this.scrollH = this.#across.step(this.scrollH, ms);
    this.scrollV = this.#down.step(this.scrollV, ms);
    if (!this.#moves) this.#rest();
  }

  #scrolled(): void {
    const { width, height } = this;
    this.#measureAxes();
    if (this.showsBars) {
      this.#bars.across.show(this.scrollH, this.#across.max, width, height);
      this.#bars.down.show(this.scrollV, this.#down.max, width, height);
    }
    this.#comeInside();
    this.dispatch(Events.CHANGE);
  }

  /** Content that has become smaller must not leave an empty window. */
  #keepInside(): void {
    if (this.#finger || this.#glides) return;
    this.#measureAxes();
    this.scrollH = this.#across.clamp(this.scrollH);
    this.scrollV = this.#down.clamp(this.scrollV);
  }

  // ── finger and wheel ──

  #touched(event: TouchEvent): void {
    if (this.#finger || !this.stage || !this.#content) return;
    this.#measureAxes();
    const moves = this.#moves || Tween.has(this.#ride);
    Tween.removeTweens(this.#ride);
    this.#rest();
    const { x, y } = this.globalToLocal(event.stageX, event.stageY);
    this.#finger = { id: event.touchId, x, y, drags: false };
    this.#press(x, y);
    // The innermost scroller that can move takes the finger.
    const depth = depthOf(this);
    this.stage.addEventListener(Events.TOUCH_MOVE, this.#fingerMoved, this, true, depth);
    this.stage.addEventListener(Events.TOUCH_END, this.#fingerLifted, this, true, depth);
    if (!moves) return;
    // A touch that stops the content is no tap on what happens to lie there.
    event.stop();
    this.#drag(event);
  }

  #press(x: number, y: number): void {
    Object.assign(this.#finger!, { x, y });
    this.#across.press(this.scrollH, now());
    this.#down.press(this.scrollV, now());
  }

  #fingerMoved(event: TouchEvent): void {
    const finger = this.#finger;
    if (event.touchId !== finger?.id) return;
    const { x, y } = this.globalToLocal(event.stageX, event.stageY);
    const canH = this.#canDrag(this.horizontal, this.#across.max);
    const canV = this.#canDrag(this.vertical, this.#down.max);
    if (!finger.drags) {
      const h = Math.abs(x - finger.x);
      const v = Math.abs(y - finger.y);
      if (Math.max(h, v) < TREMBLE || !(h > v ? canH : canV)) return;
      this.#press(x, y);
      this.#drag(event);
    }
    if (canH) this.scrollH = this.#across.drag(x - finger.x, now());
    if (canV) this.scrollV = this.#down.drag(y - finger.y, now());
  }

  #drag({ touchId, stageX, stageY }: TouchEvent): void {
    const finger = this.#finger;
    finger!.drags = true;
    // Others lose the touch by this, and it would be taken from here as well.
    this.#finger = null;
    this.stage?.refuseTap(touchId, stageX, stageY);
    this.#finger = finger;
  }

  #fingerLifted({ touchId }: TouchEvent): void {
    if (touchId !== this.#finger?.id) return;
    const { drags } = this.#finger;
    this.#letGo();
    if (!drags) return;
    this.#across.release(now());
    this.#down.release(now());
    this.#glide();
  }

  #letGo(): void {
    this.#finger = null;
    const stage: Stage | null = this.stage;
    stage?.removeEventListener(Events.TOUCH_MOVE, this.#fingerMoved, this, true);
    stage?.removeEventListener(Events.TOUCH_END, this.#fingerLifted, this, true);
  }

  #wheelTurned(event: EngineEvent<Wheel>): void {
    this.#measureAxes();
    const { x, y } = event.data;
    const upright = this.#canDrag(this.vertical, this.#down.max);
    if (!upright && !this.#canDrag(this.horizontal, this.#across.max)) return;
    const moved = upright ? this.#down.roll(this.scrollV, y) : this.#across.roll(this.scrollH, x || y);
    // At its end it leaves the wheel to the scroller around it.
    if (!moved) return;
    event.stop();
    this.#glide();
  }
}

function depthOf(object: DisplayObject): number {
  let depth = 0;
  for (let up = object.parent; up; up = up.parent) depth++;
  return depth;
}
