/*
 * Draws one line of the upgrade popup: a label, the present value and, where there is one, the
 * value at the next grade.
 */
import type { DisplayObject, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';

/** Something that a grade brings, now and with the next one. */
export interface Benefit {
  label: string;
  now: number;
  /**
   * Undefined means that there is no next grade, and hides the arrow. A 0 is a real value and
   * shows with it.
   */
  next?: number;
}

export class FamilyBenefitItem extends BaseItemRenderer<Benefit> {
  declare labelLab: Label;
  declare nowLab: Label;
  declare nextLab: Label;
  declare arrowImg: DisplayObject;

  protected override draw({ label, now, next }: Benefit): void {
    this.labelLab.text = label;
    this.nowLab.text = String(now);
    this.nextLab.text = String(next ?? '');
    showPart(this.arrowImg, next !== undefined);
  }
}
