/*
 * Explains in a pop-up what a child's age gives. The caller hands over the id of an age template;
 * its subtype leads to the child's months in childInfo, and the formula turns these into marked-up
 * text.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { MasterType } from '#core/tables/MasterType';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { BaseAttrPopui } from '#widgets/tips/BaseAttrPopui';
import { childAges } from './growth.ts';

/** What the age of a child gives, by its age template. */
export class ChildAttrPop extends BaseAttrPopui {
  declare titleLab: Label;

  override initView(): void {
    this.titleLab.text = Language.getString('childage04');
  }

  protected override draw(age?: unknown): void {
    const template = TemplateManager.upgradeTempCate?.getGradeTempByTId(Number(age));
    if (!template) return;
    const months = childAges.grade(App.child.childInfo, UpgradeTemplate.getSubTypeByTid(template.tid));
    // The attributes are looked up one past the template's own attrid: 40 asks for 41, and a
    // missing one for 1.
    const text = AttributeUtil.getAttrAsStringArrByFormula(
      (template.attrid ?? 0) + 1,
      months,
      MasterType.CHILD_AGE,
      false,
      false,
      0,
      Number.parseInt(String(template.p5), 10),
    );
    if (text) this.attrDesc.textFlow = parseMarkup(text);
  }
}
