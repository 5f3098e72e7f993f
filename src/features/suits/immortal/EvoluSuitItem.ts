/*
 * Draws one row of the step master's list from its grade, description and reached flag, with both
 * labels sharing one colour.
 */
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

declare module '#engine/ui/parts' {
  interface PartKinds {
    EvoluSuitItem: EvoluSuitItem;
  }
}

export interface MasterGrade {
  grade: number;
  desc: string;
  isReached: boolean;
}

/** A grade of the master, bright once it is reached. */
export class EvoluSuitItem extends BaseItemRenderer<MasterGrade> {
  declare gradeLab: Label;
  declare descLab: Label;

  protected override draw({ grade, desc, isReached }: MasterGrade): void {
    this.gradeLab.text = Language.getString('immortal_master_grade', grade);
    this.descLab.textFlow = parseMarkup(desc);
    this.gradeLab.textColor = this.descLab.textColor = isReached ? Color.Q1 : Color.x707070;
  }
}

// The skin names the renderer by this string, so the module has to be imported for its effect
// before the list can build rows.
registerPart('EvoluSuitItem', EvoluSuitItem);
