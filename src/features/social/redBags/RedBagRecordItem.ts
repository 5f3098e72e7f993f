import { type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** A line of a record, as high as its words. */
export class RedBagRecordItem extends BaseItemRenderer<string> {
  declare textLab: Label;

  protected override draw(data: string): void {
    this.textLab.textFlow = parseMarkup(data);
    this.height = this.textLab.textHeight;
  }
}
