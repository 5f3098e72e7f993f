/*
 * Shows one member of a suit as a growth cell with its name beside it. The row works nothing out
 * about the suit: whoever fills the list hands over finished SuitPart values, and draw turns them
 * into the look of the cell.
 */
import { Language } from '#core/text/Language';
import { type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GrowthCell } from '#widgets/growth/GrowthCell';

/** One of the three that make a suit. */
export interface SuitPart {
  name: string;
  icon: string;
  quality?: number;
  /**
   * At 0 the cell is locked and its grade text stays empty.
   */
  grade: number;
  dot: boolean;
}

export class DarkSuitPart extends BaseItemRenderer<SuitPart> {
  declare cell: GrowthCell;
  declare nameLab: Label;

  protected override draw({ name, icon, quality, grade, dot }: SuitPart): void {
    this.cell.look = {
      icon,
      quality,
      locked: !grade,
      grade: grade ? Language.getString('specia002', grade) : '',
      dot,
    };
    this.nameLab.text = name;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    DarkSuitPart: DarkSuitPart;
  }
}

registerPart('DarkSuitPart', DarkSuitPart);
