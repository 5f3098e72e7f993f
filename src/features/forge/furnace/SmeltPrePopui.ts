/*
 * Previews the furnace one grade above the one given, or above the player's own when none is
 * given. Name, quality, attributes and power all come from that next grade, so a player at grade 4
 * sees grade 5 throughout.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import type { AttrTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { PowerView } from '#widgets/base/PowerView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { furnaceAttributes, furnaceTemplate } from './furnace.ts';

/** The furnace a grade on. */
export class SmeltPrePopui extends PopUI {
  declare furnaceView: SubjectView;
  declare nameLab: Label;
  declare gradeLab: Label;
  declare attrLab: Label;
  declare fightView: PowerView;

  /** Takes the present grade. */
  protected override draw(grade = App.player.furnaceGrade): void {
    const next = grade + 1;
    // Past the last template the name is empty and the quality 1, so drawing goes on without an
    // error.
    const { name = '', qua = 1 } = furnaceTemplate(next) ?? {};
    // The formatter takes a whole template row, so a tid of 0 fills the field that the attributes
    // lack.
    const attributes: AttrTemp = { tid: 0, ...furnaceAttributes(next) };
    this.furnaceView.show({ relic: 'furnace' });
    this.nameLab.text = name;
    this.nameLab.textColor = GoodsQuality.getColorByQuality(qua);
    this.gradeLab.text = Language.getString('public013', next);
    this.attrLab.text = AttributeUtil.getAttrStringArrByAttrTemp(attributes, 'attrType1').join('   ');
    this.fightView.update(Number(attributes.p1) || 0);
  }
}
