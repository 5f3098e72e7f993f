/*
 * Draws one raised benefit of the peak privilege, choosing its icon and its text by the kind in
 * the data.
 */
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { DisplayObject, Image, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import type { PeakPerkVo } from './peak.ts';

/** Something that the peak privilege raises. */
export class PeakPrivilegeItem extends BaseItemRenderer<PeakPerkVo> {
  declare itemImg: Image;
  declare descLab: Label;
  declare numView: Label;
  declare rateImg: DisplayObject;

  override dataChanged(): void {
    const { data } = this;
    // Data may be set before the skin is ready, and there is nothing to draw until both are there.
    if (!this.initFinish || !data) return;
    const { kind, value, isRate } = data;
    this.itemImg.source = IconManager.getPeakPrivilegeIcon(`item${kind}`);
    this.descLab.text = Language.getString(`peak_perk_${kind}`);
    // Rates are kept in tenths: a value of 50 is shown as 5, with rateImg beside it, while other
    // values are shown whole.
    this.numView.text = `+${NumberUtil.grouped(isRate ? value / 10 : value)}`;
    showPart(this.rateImg, isRate);
  }
}
