import { type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

export interface AttributeRow {
  attrName: string;
  /** With markup. */
  attrValue: string;
  textColor: number;
}

/** An attribute of the character, with its value right behind the name. */
export class PlayerAttributItem extends BaseItemRenderer<AttributeRow> {
  declare nameLab: Label;
  declare valueLab: Label;

  override dataChanged(): void {
    if (!this.nameLab || !this.data) return;
    this.nameLab.text = this.data.attrName;
    this.valueLab.textColor = this.data.textColor;
    this.valueLab.textFlow = parseMarkup(this.data.attrValue);
  }
}
