/*
 * Draws one row of a skill's lasting bonuses, coloured by whether the current star has reached it;
 * the row keeps no state and is fully redrawn from its data.
 */
import { Color } from '#core/tables/Color';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** What a big skill gives for good from a star on. `skillArr` has the star and the attributes. */
export class BigSkillPasvSkillItem extends BaseItemRenderer<{ skillArr: string; grade: number }> {
  declare attrLab: Label;
  declare stateLab: Label;

  protected override draw({ skillArr, grade }: { skillArr: string; grade: number }): void {
    // A text such as "3,120" becomes star 3 and attribute id 120; pieces after the second are
    // ignored.
    const [star, attributes] = skillArr.split(',').map(Number);
    // The star itself counts: grade 3 reaches star 3, grade 2 doesn't.
    const isReached = grade >= star;
    this.attrLab.text = AttributeUtil.getAttrAsStringByAttrId(attributes).replaceAll('\n', '   ');
    this.attrLab.textColor = isReached ? Color.A : Color.x707070;
    this.stateLab.text = Language.getString('arts_star', star);
    this.stateLab.textColor = isReached ? Color.A : Color.C;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    BigSkillPasvSkillItem: BigSkillPasvSkillItem;
  }
}

registerPart('BigSkillPasvSkillItem', BigSkillPasvSkillItem);
