/*
 * Shows the commands that the server has sent to this player, one row for each. The rows come from
 * the scripts kept in App.chat, and GM_UPDATE fills them in again when that list changes.
 */
import { App } from '#core/App';
import type { GmScript } from '#core/chat/ChatManager';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { GMOrderItem } from './GMOrderItem.ts';

/** The commands that a game master can run. */
export class GMOrderFrame extends PopUI {
  declare orderList: List;
  private readonly scripts = new ArrayCollection<GmScript>();

  override initView(): void {
    this.orderList.itemRenderer = GMOrderItem;
    this.orderList.dataProvider = this.scripts;
  }

  override initEvent(): void {
    this.listen(GEvent.GM_UPDATE, this.showOrders);
  }

  override initData(): void {
    // Asks just while the list is empty; the answer arrives later. What is already known is shown
    // at once.
    if (!App.chat.GmInfo.length) ChatMsgProxy.sendGmInfo();
    this.showOrders();
  }

  private showOrders(): void {
    this.scripts.replaceAll(App.chat.GmInfo);
  }
}
