import { TemplateManager } from '#core/data/TemplateManager';
import { errorNull } from '#core/globals';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { type Label, parseMarkup } from '#engine';
import { PopUI } from '../base/PopUI.ts';

/** From an attribute's value in its template and a grade to its value at that grade. */
export type AttributeFormula = (value: number, grade: number) => number;

export interface AttributesAtGrade {
  attrId: number;
  attrFun: AttributeFormula;
  grade: number;
  /** The text pattern of each line. */
  lang?: string;
}

/** What a growth gives at a grade. */
export class BaseAttrPopui extends PopUI {
  declare attrDesc: Label;
  protected _vo: Partial<AttributesAtGrade> | undefined;

  protected override draw(record?: unknown): void {
    if (!record) return;
    this._vo = record as Partial<AttributesAtGrade>;
    this.updateView();
  }

  updateView(): void {
    const { attrId, attrFun, grade, lang } = this._vo ?? {};
    if (!attrId || !attrFun || grade === undefined) errorNull('数据传递不完整');
    else this.attrDesc.textFlow = parseMarkup(attributesAt(attrId, attrFun, grade, lang));
  }
}

/** One line for each attribute. */
export function attributesAt(
  attrId: number,
  formula: AttributeFormula,
  grade: number,
  pattern = 'attrType3',
): string {
  const record = AttributeUtil.computeAttrByFun(TemplateManager.getAttriTempsById(attrId), formula, grade);
  return AttributeUtil.getAttrStringArrByAttrTemp(record, pattern).join('\n');
}
