import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** An amount that a red bag can hold. */
export class RedBagTierItem extends BaseItemRenderer<string> {
  declare amountLab: Label;

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    this.amountLab.text = Language.getString('bags_gold', NumberUtil.grouped(Number(this.data)));
  }
}
