/*
 * Shows one attribute whose markup is parsed into styled runs; a row without data gets an empty
 * text.
 */
import type { AttrDataItem } from '#core/text/AttributeTemplate';
import { type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';

/** An attribute whose text brings its own colours. */
export class LegendAttrItem extends BaseItemRenderer<AttrDataItem | null> {
  declare attrLab: Label;

  override dataChanged(): void {
    if (this.attrLab) this.attrLab.textFlow = parseMarkup(this.data?.text ?? '');
  }
}
