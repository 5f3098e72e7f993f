import { type DisplayObject, TouchEvent } from '../display/index.ts';
import { type EngineEvent, Events } from '../events/index.ts';
import { ItemRenderer } from './ItemRenderer.ts';
import type { List } from './List.ts';

const RELEASES = [Events.TOUCH_END, Events.TOUCH_RELEASE_OUTSIDE, Events.TOUCH_CANCEL] as const;

/**
 * Finds the row that a player chooses. The list hears a touch after the row and all in it, so a row refuses by stopping
 * the beginning or the end of the touch, and a button in a row by stopping its tap.
 */
export class RowTaps {
  private pressed: ItemRenderer | null = null;
  private began: ItemRenderer | null = null;
  private ended: ItemRenderer | null = null;

  constructor(
    private readonly list: List,
    private readonly tapped: (row: ItemRenderer) => void,
  ) {
    // The first and the last that happen to a row must be heard even when the row stops them.
    list.addEventListener(Events.TOUCH_BEGIN, this.forget, this, true);
    for (const type of RELEASES) list.addEventListener(type, this.release, this, true);
    list.addEventListener(Events.TOUCH_BEGIN, this.begin, this);
    list.addEventListener(Events.TOUCH_END, this.end, this);
    list.addEventListener(Events.TOUCH_TAP, this.tap, this);
  }

  private forget(): void {
    this.began = this.ended = null;
  }

  private begin(event: TouchEvent): void {
    this.began = this.pressed = this.rowOf(event.target);
    if (this.pressed) this.pressed.pressed = true;
  }

  private release(): void {
    if (this.pressed) this.pressed.pressed = false;
    this.pressed = null;
  }

  private end(event: TouchEvent): void {
    this.ended = this.rowOf(event.target);
  }

  /** A tap that code raises on a row comes without a touch. */
  private tap(event: EngineEvent): void {
    const row = this.rowOf(event.target as DisplayObject);
    const whole = !(event instanceof TouchEvent) || (row === this.began && row === this.ended);
    this.forget();
    if (row && whole) this.tapped(row);
  }

  private rowOf(target: DisplayObject): ItemRenderer | null {
    for (let object: DisplayObject | null = target; object; object = object.parent)
      if (object.parent === this.list) return object instanceof ItemRenderer ? object : null;
    return null;
  }
}
