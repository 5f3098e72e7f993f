/*
 * Labels a choice of amount. The amounts come as strings, so each is turned into a number before
 * its digits are grouped.
 */
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** An amount that a red bag can hold. */
export class RedBagTierItem extends BaseItemRenderer<string> {
  declare amountLab: Label;

  protected override draw(data: string): void {
    this.amountLab.text = Language.getString('bags_gold', NumberUtil.grouped(Number(data)));
  }
}
