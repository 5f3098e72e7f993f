/*
 * Shows the name of somebody blocked, with a button that asks the server to take them off the
 * list.
 */
import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** Somebody who is blocked, and can be heard again. */
export class blacklistItemRender extends BaseItemRenderer<string> {
  declare nameLab: Label;
  declare cancelBtn: Button;

  override initEvent(): void {
    this.cancelBtn.addEventListener(Events.TOUCH_TAP, this.__cancelHandler, this);
  }

  override dataChanged(): void {
    if (this.initFinish) this.nameLab.text = this.data ?? '';
  }

  private __cancelHandler(): void {
    // The row has just the name, but the server wants the id, so the list is searched backwards:
    // 'Mei' under 7 sends '7', a string, because keys are strings.
    const found = Object.entries(App.chat.blacklist).find(([, name]) => name === this.data);
    if (found) ChatMsgProxy.sendRemoveBlackList(found[0]);
  }
}
