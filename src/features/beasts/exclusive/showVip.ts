import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import type { DisplayObject } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import type { NumberView } from '#widgets/effects/NumberView';

const DIGIT_GAP = -4;

/** The VIP grade of an owner beside his name; mostly nothing for one without. */
export function showVip(group: DisplayObject, digits: NumberView, vip: number, shown = vip > 0): void {
  showPart(group, shown);
  digits.setNumber(vip, BitmapNumberType.VIP_TYPE, DIGIT_GAP);
}
