/*
 * Draws a player's head with a VIP number beside it and opens that player's info popup on a tap.
 * The listener is added once and reads the data at the moment of the tap, so a renderer that is
 * handed another player opens the right popup without a new listener. Without a uid the tap does
 * nothing.
 */
import { App } from '#core/App';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { UIConst } from '#core/tables/UIConst';
import { type DisplayObject, Events } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import type { NumberView } from '#widgets/effects/NumberView';
import type { FishPlayer } from './falls.ts';

const DIGIT_GAP = -4;

/** The head of a player at the waterfall. Only the head can be tapped. */
export class FishPlayerHeadItem extends BaseItemRenderer<FishPlayer | undefined> {
  declare headCell: HeadCell;
  declare vipBg: DisplayObject;
  declare vipView: NumberView;

  override initView(): void {
    this.selected = false;
    this.touchEnabled = false;
  }

  override initEvent(): void {
    this.headCell.touchEnabled = true;
    this.headCell.addEventListener(Events.TOUCH_TAP, () => {
      const { uid, name, sex } = this.data ?? {};
      if (uid) App.ui.popupByName(UIConst.CHAT, 'PlayerInfoAlert', { uid, name, sex });
    });
  }

  override dataChanged(): void {
    const { data } = this;
    if (!this.initFinish || !data) return;
    const { sex, head, hfrm, vip } = data;
    this.headCell.clear();
    // A head of "12" gives 12, while a missing head, a text that isn't a number and 0 give 1.
    this.headCell.setData(Number.parseInt(String(head), 10) || 1, 0, hfrm, 0, sex);
    const hasVip = vip > 0;
    this.vipBg.visible = this.vipView.visible = hasVip;
    if (hasVip) this.vipView.setNumber(vip, BitmapNumberType.VIP_TYPE, DIGIT_GAP);
  }
}
