import { type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** Who has claimed what, in a line. */
export class PavilioNoticeItem extends BaseItemRenderer<string> {
  declare descTxt: Label;

  override dataChanged(): void {
    if (this.initFinish && this.data) this.descTxt.textFlow = parseMarkup(this.data);
  }
}
