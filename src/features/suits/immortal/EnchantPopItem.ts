import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

declare module '#engine/ui/parts' {
  interface PartKinds {
    EnchantPopItem: EnchantPopItem;
  }
}

/** What a row tells: the enchantment before, a roll, or the last one with or without success. */
export const RollKind = { BEFORE: 1, ROLLED: 2, REACHED: 3, MISSED: 4 } as const;

export interface RollRow {
  qua: string;
  attr: string;
  success: (typeof RollKind)[keyof typeof RollKind];
}

/** Colours of quality, attribute and condition. */
const colours: Record<RollRow['success'], readonly [number, number, number]> = {
  1: [Color.A, Color.B, Color.A],
  2: [Color.A, Color.B, Color.A],
  3: [Color.B, Color.B, Color.B],
  4: [Color.C, Color.C, Color.C],
};

/** A roll of an enchanting. */
export class EnchantPopItem extends BaseItemRenderer<RollRow> {
  declare quaLab: Label;
  declare attrLab: Label;
  declare conditionLab: Label;

  protected override draw({ qua, attr, success }: RollRow): void {
    this.quaLab.text = qua;
    this.attrLab.text = attr;
    this.conditionLab.text = Language.getString(`enchant_success_${success}`);
    [this.quaLab.textColor, this.attrLab.textColor, this.conditionLab.textColor] = colours[success];
  }
}

registerPart('EnchantPopItem', EnchantPopItem);
