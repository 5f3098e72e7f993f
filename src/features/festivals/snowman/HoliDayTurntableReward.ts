import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** A mark on the way of what was recharged: from here on there are so many points more. */
export class HoliDayTurntableReward extends BaseUI {
  /** The points, and what they take. */
  declare descLab1: Label;
  declare descLab2: Label;

  /** Stands over this place of the bar. */
  set middle(x: number) {
    this.x = x - this.width / 2;
  }

  preUpdata(need: number, count: number, charged: number): void {
    this.completeSkin();
    this.descLab1.text = Language.getString('holiday_gain', count);
    this.descLab2.text = String(need);
    this.descLab2.textColor = need <= charged ? Color.B : Color.C;
  }
}
