/*
 * Draws one row of the earnings list: the icon of the goods and the amount within its text. The
 * popup builds the rows from EARNINGS and drops those without an amount, so no row for zero
 * arrives here.
 */
import { toChars } from '#core/globals';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { HtmlUtil } from '#widgets/base/HtmlUtil';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { EARNINGS } from './lines.ts';

interface Earning {
  line: (typeof EARNINGS)[number];
  amount: number;
}

/** One kind of earnings. */
export class OfflineRevenueItem extends BaseItemRenderer<Earning> {
  declare iconImg: ImageIcon;
  declare amountLab: Label;

  protected override draw({ line, amount }: Earning): void {
    this.iconImg.source = IconManager.getGoodsBigIconURL(line.tid);
    // The amount is put into the text first, because the whole is then laid out as HTML.
    HtmlUtil.html2flow(this.amountLab, Language.getString(line.text, `×${toChars(amount)}`));
  }
}
