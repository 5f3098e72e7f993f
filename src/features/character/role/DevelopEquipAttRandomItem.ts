import { TemplateManager } from '#core/data/TemplateManager';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** A random attribute of a piece: its value, its attribute, and what it was rolled from (0 for none). */
export class DevelopEquipAttRandomItem extends BaseItemRenderer<readonly [string, string, string]> {
  declare attrLab: Label;
  /** Marks attributes of an element. */
  declare signImg: DisplayObject;

  override dataChanged(): void {
    if (!this.attrLab || !this.data) return;
    const [value, attribute, random] = this.data.map(Number);
    const text = AttributeUtil.getAttrAsStringByAttrId(attribute, false, false, value);
    this.attrLab.text = Language.getString(random > 0 ? 'role65' : 'role62', text);
    this.signImg.visible = random > 0 && Number(TemplateManager.getRandomById(random)?.p1) > 0;
  }
}
