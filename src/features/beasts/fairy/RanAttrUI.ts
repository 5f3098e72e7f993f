/*
 * Turns the id of a random attribute into an icon and a text. A subclass with richer data
 * overrides idOf to supply the id and extends show to draw more.
 */
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { HtmlUtil } from '#widgets/base/HtmlUtil';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { type RandomLine, randomLine } from './randomLine.ts';

/** A random attribute, by its id. */
export class RanAttrUI<T = number> extends BaseItemRenderer<T> {
  declare iconImg: ImageIcon;
  declare textLab: Label;

  protected idOf(data: T): number {
    return Number(data);
  }

  override dataChanged(): void {
    if (this.initFinish && this.data !== undefined) this.show(randomLine(this.idOf(this.data)));
  }

  protected show(line: RandomLine | undefined): void {
    // An id without a line clears icon and text, so a reused row keeps nothing of its former
    // attribute.
    this.iconImg.source = line?.icon;
    this.textLab.textFlow = HtmlUtil.getHtmlFlow(line?.text ?? '');
  }
}
