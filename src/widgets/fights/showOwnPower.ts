import { standing } from '#core/gates/standing';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { Label } from '#engine';

/** Beside the power that a fight asks for: what the player has, green once that is enough. */
export function showOwnPower(label: Label, needed: number): void {
  const power = standing.power();
  label.text = Language.getString('power_yours', NumberUtil.grouped(power));
  label.textColor = power >= needed ? Color.B : Color.C;
}
