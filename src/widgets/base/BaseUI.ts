import { Component } from '#engine';
import { screenHooks } from './screenHooks.ts';

/** Every screen, view and popup. */
export class BaseUI extends screenHooks(Component) {
  /** The screen's id in `UIConst`, or its class name. */
  readonly id: string;

  constructor(id = '') {
    super();
    this.id = id;
  }

  /** The parameters the screen was opened with. */
  preData(..._params: unknown[]): void {}

  /** Whether the screen manager puts the frame on the UI layer. */
  showFrame(): boolean {
    return true;
  }
}
