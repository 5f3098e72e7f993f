/*
 * Fills the popup with what a group of weapons or wings gives. The goods number of the template
 * leads to the growth system and to the group within it; the attributes found there go to the
 * inherited draw.
 */
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { attributesAt } from '#core/growth/attributes';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { AttrPopui } from '#widgets/attributes/AttrPopui';
import { groupsBy } from './groups.ts';

/** All that a group gives at a grade; one that isn't active, what it would begin with. */
export class BaoJianGroupAttrView extends AttrPopui {
  declare titleLab: Label;

  protected override draw(template?: UpgradeTemp, grade = 0): void {
    const { tid = 0 } = template ?? {};
    const groups = groupsBy(UpgradeTemplate.getMasterTypeByTid(tid));
    // Goods of another kind leave the popup undrawn.
    if (!groups) return;
    this.titleLab.text = Language.getString(groups.row.type === MasterType.WEAPON ? 'imm149' : 'imm150');
    // Grade 0 is shown as grade 1.
    super.draw(attributesAt(groups, UpgradeTemplate.getSubTypeByTid(tid), Math.max(grade, 1)));
  }
}
