/*
 * Shows one command as a button and opens the form that suits it. Commands about goods get the
 * form with a search, the others the plain one, and both receive the script as their data.
 */
import { words } from '#activities/words';
import { App } from '#core/App';
import type { GmScript } from '#core/chat/ChatManager';
import { type Button, Events } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { shrinkToFit } from '#widgets/base/shrinkToFit';
import { SMALLEST_NAME } from '#widgets/look/index';
import { GMOrderItemPopUi } from './GMOrderItemPopUi.ts';
import { GMOrderPopUi } from './GMOrderPopUi.ts';

const NAME_ROOM = 175;
/** Commands whose first value is a piece of goods. */
const GOODS_ORDERS = [10_004, 10_005];

/** A command in the panel. */
export class GMOrderItem extends BaseItemRenderer<GmScript | undefined> {
  declare orderBtn: Button;

  override initEvent(): void {
    this.orderBtn.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  override dataChanged(): void {
    // Data may arrive before the parts exist, and there is no button to label then.
    if (!this.initFinish) return;
    const { orderBtn } = this;
    orderBtn.label = words(this.data?.name);
    if (orderBtn.labelDisplay) shrinkToFit(orderBtn.labelDisplay, NAME_ROOM, SMALLEST_NAME);
  }

  private __tapHandler(): void {
    if (!this.data) return;
    // The id may come as a number or as text, so it is read as text and parsed: 10004 and "10004"
    // both lead to the form with the search.
    const takesGoods = GOODS_ORDERS.includes(Number.parseInt(String(this.data.id), 10));
    App.ui.popup('', takesGoods ? GMOrderItemPopUi : GMOrderPopUi, this.data);
  }
}
