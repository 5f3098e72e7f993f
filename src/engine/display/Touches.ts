import { Events } from '../events/index.ts';
import type { DisplayObject } from './DisplayObject.ts';
import { TouchEvent } from './TouchEvent.ts';

/** Pixels that a finger trembles: within them it neither drags nor leaves what it began on. */
export const TREMBLE = 8;

interface Touch {
  readonly target: DisplayObject;
  readonly x: number;
  readonly y: number;
  /** False once the finger drags something: then its end is neither tap nor release. */
  mayTap: boolean;
}

/** Turns what fingers do into events on the objects below them. */
export class Touches {
  max = 2;
  private readonly touches = new Map<number, Touch>();
  /** The objects below the mouse, the innermost first. */
  private hovered: DisplayObject[] = [];

  constructor(private readonly hitTest: (x: number, y: number) => DisplayObject | null) {}

  begin(x: number, y: number, id: number): void {
    if (this.touches.has(id)) this.cancel(x, y, id);
    const target = this.hitTest(x, y);
    if (!target || this.touches.size >= this.max) return;
    this.touches.set(id, { target, x, y, mayTap: true });
    raise(target, Events.TOUCH_BEGIN, x, y, id);
  }

  move(x: number, y: number, id: number): void {
    const target = this.touches.has(id) && this.hitTest(x, y);
    if (target) raise(target, Events.TOUCH_MOVE, x, y, id);
  }

  end(x: number, y: number, id: number): void {
    const touch = this.touches.get(id);
    if (!touch) return;
    this.touches.delete(id);
    const trembled = Math.hypot(x - touch.x, y - touch.y) < TREMBLE;
    const target = trembled ? this.hitTest(touch.x, touch.y) : this.hitTest(x, y);
    if (target) raise(target, Events.TOUCH_END, x, y, id);
    if (!touch.mayTap) return;
    raise(touch.target, target === touch.target ? Events.TOUCH_TAP : Events.TOUCH_RELEASE_OUTSIDE, x, y, id);
  }

  cancel(x: number, y: number, id: number): void {
    const touch = this.touches.get(id);
    this.touches.delete(id);
    if (touch) raise(touch.target, Events.TOUCH_CANCEL, x, y, id);
  }

  /** The finger goes on, but whoever it began on lets go of it. */
  refuseTap(x: number, y: number, id: number): void {
    const touch = this.touches.get(id);
    if (!touch?.mayTap) return;
    touch.mayTap = false;
    raise(touch.target, Events.TOUCH_CANCEL, x, y, id);
  }

  /** The mouse moves without a button pressed. */
  hover(x: number, y: number, id: number): void {
    this.hoverOver(ancestry(this.hitTest(x, y)), x, y, id);
  }

  stopHover(x = 0, y = 0, id = 0): void {
    this.hoverOver([], x, y, id);
  }

  private hoverOver(path: DisplayObject[], x: number, y: number, id: number): void {
    const old = this.hovered;
    this.hovered = path;
    for (const object of old) if (!path.includes(object)) raise(object, Events.ROLL_OUT, x, y, id, false);
    for (const object of path) if (!old.includes(object)) raise(object, Events.ROLL_OVER, x, y, id, false);
  }
}

function raise(target: DisplayObject, type: string, x: number, y: number, id: number, bubbles = true): void {
  target.dispatchEvent(new TouchEvent(type, x, y, id, bubbles));
}

function ancestry(object: DisplayObject | null): DisplayObject[] {
  const path: DisplayObject[] = [];
  for (let up = object; up; up = up.parent) path.push(up);
  return path;
}
