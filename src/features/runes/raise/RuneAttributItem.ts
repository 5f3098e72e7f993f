import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { RandomAttribute } from '../core/runes.ts';

/** A random attribute of a rune to come, or of one that was made. */
export interface AttributeRow {
  attr: string;
  /** What became of it, as the server numbers it, or in words. */
  status?: number | string;
  /** In percent; 0 when it has come already. */
  success: number;
  attrId: RandomAttribute['attr'];
  grade: RandomAttribute['grade'];
}

const GOOD = 70;
const FAIR = 50;

const colorAt = (success: number): number =>
  success >= GOOD ? Color.B : success >= FAIR ? Color.Q5 : Color.C;

function changeText(status: AttributeRow['status']): string {
  const text = String(status || '');
  if (text.includes('1')) return Language.getString('rune073');
  if (text.includes('2')) return Language.getString('rune072');
  return text.includes('3') ? '' : text;
}

export class RuneAttributItem extends BaseItemRenderer<AttributeRow> {
  declare statusTxt: Label;
  declare attrTxt: Label;
  declare successTxt: Label;

  protected override draw({ attr, status, success }: AttributeRow): void {
    this.statusTxt.text = changeText(status);
    this.attrTxt.textFlow = parseMarkup(attr);
    this.successTxt.text = success ? `${success}%` : '';
    for (const label of [this.statusTxt, this.attrTxt, this.successTxt]) label.textColor = colorAt(success);
  }
}
