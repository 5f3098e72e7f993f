import { type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** A line of a record, as high as its words. */
export class RedBagRecordItem extends BaseItemRenderer<string> {
  declare textLab: Label;

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    this.textLab.textFlow = parseMarkup(this.data);
    this.height = this.textLab.textHeight;
  }
}
