import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { HtmlUtil } from '#widgets/base/HtmlUtil';

/** A line of the diary, with some room between name and words. */
export class DiaryItem extends BaseItemRenderer<string> {
  declare wordsLab: Label;

  override dataChanged(): void {
    if (this.initFinish)
      HtmlUtil.html2flow(this.wordsLab, (this.data ?? '').replace('</font>:', '</font>: '));
  }
}
