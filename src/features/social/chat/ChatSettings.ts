/*
 * Lets the player filter the chat and open the list of blocked players, and gives game masters a
 * way to their commands. The two boxes take their state from App.chat and send each choice to the
 * stored settings. CHAT_FILTER_CHANGE is the event they are tied to, so a change made elsewhere
 * can reach them too.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { type Button, type CheckBox, Events } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import { liveBoxes } from '#widgets/personal/liveBoxes';
import { SettingsMsgProxy } from '#widgets/personal/settings/SettingsMsgProxy';
import { ChatBlackListView } from './ChatBlackListView.ts';

const ORDERS = 'GMOrderFrame';

/** Whom the player wants to hear. Game masters find their commands here. */
export class ChatSettings extends BaseUI {
  declare checkCloseVip2Btn: CheckBox;
  declare checkClose200Btn: CheckBox;
  declare blacklistBtn: Button;
  declare gmOrderBtn: Button;

  override initEvent(): void {
    liveBoxes(
      this,
      [GEvent.CHAT_FILTER_CHANGE],
      [
        {
          box: this.checkCloseVip2Btn,
          // Exactly 1 means that these lines are closed; every other value leaves the box empty.
          // The choice is stored as 1 or 0 to match.
          isOn: () => App.chat.closeUnderVip2State === 1,
          choose: (on) => SettingsMsgProxy.store({ fbid: on ? 1 : 0 }),
        },
        {
          box: this.checkClose200Btn,
          isOn: () => App.chat.closeUnder200State === 1,
          choose: (on) => SettingsMsgProxy.store({ pb200: on ? 1 : 0 }),
        },
      ],
    );
    // Opened by its class, which is imported here, while the commands below are opened by name.
    this.blacklistBtn.addEventListener(
      Events.TOUCH_TAP,
      () => App.ui.popup(UIConst.CHAT, ChatBlackListView),
      this,
    );
    this.gmOrderBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popupByName(UIConst.CHAT, ORDERS), this);
  }

  override initData(): void {
    // Both are needed: the player is a game master, and a popup of that name is there to open.
    // Without the second check the button could lead nowhere.
    showPart(this.gmOrderBtn, App.playerVo.isGM && App.ui.hasPopup(ORDERS));
  }
}
