import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { RedBagRecord } from '../protocol.ts';

/** Who has found how much in a red bag. */
export class TaiChenRedBagItem extends BaseItemRenderer<RedBagRecord> {
  declare descTxt: Label;

  protected override draw({ name, gold }: RedBagRecord): void {
    this.descTxt.textFlow = Language.getFlow('pavilion6', name, gold);
  }
}
