import { StageManager } from '#core/time/StageManager';
import { BaseUI } from './BaseUI.ts';

/**
 * A panel of a map at the left or right edge of the screen, by its `left` or `right`. Where there is room for it beside the
 * column of all bars it stands there instead, as far from that: near at hand, and no longer over the fight.
 */
export class SidePanel extends BaseUI {
  override setLayoutPosition(x: number | undefined, y: number | undefined): void {
    const { left, right } = this;
    const margin = left ?? right;
    if (x === undefined || margin === undefined) {
      super.setLayoutPosition(x, y);
      return;
    }
    // One that has slid out of sight, with a margin below 0, slides away from the column, too.
    const aside = Math.max(0, StageManager.columnLeft - this.outerWidth - 2 * Math.max(0, margin));
    super.setLayoutPosition(left === undefined ? x - aside : x + aside, y);
  }
}
