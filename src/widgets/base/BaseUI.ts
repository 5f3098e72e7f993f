import { viewHooks } from '#boot/base/viewHooks';
import { GObj } from '#core/GObj';
import { Component, type DisplayObject, Events } from '#engine';
import { screenHooks } from './screenHooks.ts';

/** Every screen, view and popup. */
export class BaseUI extends screenHooks(viewHooks(Component)) {
  /** The screen's id in `UIConst`, or its class name. */
  readonly id: string;

  constructor(id = '') {
    super();
    this.id = id || this.constructor.name;
  }

  /** The parameters the screen was opened with. */
  preData(..._params: unknown[]): void {}

  /** Whether the screen manager puts the frame on the UI layer. */
  showFrame(): boolean {
    return true;
  }

  /** A tap on the part `closeBtn`. */
  __closeHandler(): void {
    GObj.disposeObject(this);
  }

  override partAdded(name: string, part: DisplayObject): void {
    super.partAdded(name, part);
    if (name === 'closeBtn') part.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
  }
}
