/*
 * Draws one stage of a passive skill from the comma-separated string that EncircleDetailsFrame
 * builds. Stages already reached are coloured as active; the others are greyed and name the level
 * they need.
 */
import { Color } from '#core/tables/Color';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

const FIELDS = 4;

/** A stage of a passive skill: its place, its level, what it gives, and the skill's level. */
export class EncircleDetailsItem extends BaseItemRenderer<string> {
  declare attrLab: Label;
  declare stateLab: Label;

  override dataChanged(): void {
    if (!this.initFinish) return;
    const fields = String(this.data ?? '')
      .split(',')
      .map(Number);
    // An empty row splits into a single field, fails this test and leaves both labels blank.
    const isWhole = fields.length >= FIELDS;
    const [, stage, attributes, level] = fields;
    // With "1,10,5001,7" the skill is at 7 and the stage needs 10, so it is not reached and the
    // state label names 10.
    const isReached = level >= stage;
    this.attrLab.text = isWhole
      ? AttributeUtil.getAttrAsStringByAttrId(attributes).replaceAll('\n', '   ')
      : '';
    this.stateLab.text = isWhole && !isReached ? Language.getString('public011', stage) : '';
    this.attrLab.textColor = isReached ? Color.A : Color.x707070;
    this.stateLab.textColor = Color.C;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    EncircleDetailsItem: EncircleDetailsItem;
  }
}

registerPart('EncircleDetailsItem', EncircleDetailsItem);
