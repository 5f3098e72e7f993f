import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { RedBagRecord } from '../protocol.ts';

/** Who has found how much in a red bag. */
export class TaiChenRedBagItem extends BaseItemRenderer<RedBagRecord> {
  declare descTxt: Label;

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    const { name, gold } = this.data;
    this.descTxt.textFlow = parseMarkup(Language.getString('pavilion6', name, gold));
  }
}
