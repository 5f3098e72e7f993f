/*
 * The popup for the daily gift of the family. It draws itself from `App.family.info`: before the
 * claim it shows the range of the amount and the button, afterwards the amount received and a
 * label. The button sends the claim, and the family update redraws it.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemRenderer } from '#widgets/goods/GoodsItemRenderer';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';

/** What the family has for each of its members today. How much it is shows once it is claimed. */
export class FamilyWelfareView extends PopUI {
  declare goodsItem: GoodsItemRenderer;
  declare countLab: Label;
  declare getBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.getBtn.addEventListener(
      Events.TOUCH_TAP,
      () => sendOnce(this, FamilyMsgProxy.sendDayWelfar, GEvent.FAMILY_INFO_UPDATE),
      this,
    );
    this.listen(GEvent.FAMILY_INFO_UPDATE, this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { frgi, frgr, frgs, frgc } = App.family.info;
    const isTaken = frgs === 1;
    // `goodsList` takes goods written as id and count. The count is a plain 1 here, because the
    // real amount stands in `countLab`.
    [this.goodsItem.data] = goodsList(`${frgi},1`);
    // With a range from 10 to 30 this reads `10-30` until the claim, then for instance `17`.
    this.countLab.text = isTaken ? String(frgc) : `${frgr.min}-${frgr.max}`;
    showPart(this.getBtn, !isTaken);
    showPart(this.getImg, isTaken);
    showDot(this.getBtn, RedPointUtils.checkFamilyWelfare());
  }
}
