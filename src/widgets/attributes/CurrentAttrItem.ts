/*
 * Shows one attribute in a row that takes its width from the text, in the attribute's own colour
 * if it has one.
 */
import type { AttrDataItem } from '#core/text/AttributeTemplate';
import type { Label } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';

/** An attribute as wide as its text. */
export class CurrentAttrItem extends BaseItemRenderer<AttrDataItem | null> {
  declare attrLab: Label;

  override dataChanged(): void {
    if (!this.attrLab) return;
    this.attrLab.text = this.data?.text ?? '';
    if (this.data?.textColor) this.attrLab.textColor = Number(this.data.textColor);
    // Measured after the text is set; without data the row shrinks to 0.
    this.width = this.data ? this.attrLab.textWidth : 0;
  }
}
