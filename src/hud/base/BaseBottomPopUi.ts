import { GObj } from '#core/GObj';
import type { Group } from '#engine';
import { BarPopup } from './BarPopup.ts';

const ABOVE = 85;
const BUTTON = 56;
const GAP = 6;
const MARGIN = 15;

/** A strip of buttons above the button of the bottom bar that opened it. */
export class BaseBottomPopUi extends BarPopup {
  declare barbg: Group;
  declare selectBtnGroup: Group;

  /** Takes the upper left corner of the button, on the stage. */
  override preData(point?: { x: number; y: number }): void {
    if (!point) return;
    this.top = point.y - ABOVE;
    this.placeBeside(point.x);
  }

  override initView(): void {
    this.initBtnGroup();
    this.updateBtnShow();
  }

  /** Adds the buttons, or removes those whose gates are closed. */
  initBtnGroup(): void {}

  /** Makes the strip as wide as its buttons need. */
  updateBtnShow(): void {
    const count = this.selectBtnGroup.children.filter((button) => button.includeInLayout).length || 1;
    this.barbg.width = BUTTON * count + GAP * (count - 1) + 2 * MARGIN;
  }

  override dispose(): void {
    GObj.disposeObject(this.barbg);
    GObj.disposeObject(this.selectBtnGroup);
    super.dispose();
  }

  protected placeBeside(x: number): void {
    this.x = x;
  }
}
