import type { DisplayObject } from '#engine';
import { ButtonPopup } from '../base/ButtonPopup.ts';

/** Buttons that whoever opens it brings along, in a grid above a point of the screen. */
export class TestPopListUI extends ButtonPopup {
  override preData(point?: { x: number; y: number }, buttons: readonly DisplayObject[] = []): void {
    for (const button of buttons) this.btnGroup.addChild(button);
    super.preData(point);
  }
}
