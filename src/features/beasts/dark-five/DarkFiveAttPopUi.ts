/*
 * Writes the attributes of the elements into one label, computed from each one's template and
 * grade by the growth formula; a sleeping element counts with grade 0.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { AttributeUtil } from '#core/text/AttributeUtil';
import type { Label } from '#engine';
import { darkFiveUpgradeAttr } from '#scene/formulas/growth';
import { HtmlUtil } from '#widgets/base/HtmlUtil';
import { PopUI } from '#widgets/base/PopUI';

/** What each of the five elements gives. */
export class DarkFiveAttPopUi extends PopUI {
  declare attrLab: Label;

  override initData(): void {
    const blocks = Object.values(App.darkFive.tidDict).map((element) => {
      const { temp, grade = 0 } = element ?? {};
      const given = AttributeUtil.computeAttrByFun(
        TemplateManager.getAttriTempsById(temp?.attrid ?? 0),
        darkFiveUpgradeAttr,
        grade,
      );
      const lines = AttributeUtil.getAttrStringArrByAttrTemp(given, 'attrType3');
      // The empty last line ends the block with a break, and joining the blocks adds another,
      // which leaves a blank line between two elements.
      return [...lines, ''].join('\n');
    });
    HtmlUtil.html2flow(this.attrLab, blocks.join('\n'));
  }
}
