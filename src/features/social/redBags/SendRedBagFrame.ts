/*
 * Lets the player choose an amount and a wish and sends them as a red bag. The answer comes as
 * RED_BAG_COUNT_UPDATE, which other changes can cause as well, so redbagInfo.isSend tells whether
 * a bag of the player's was really put up. Only then does the frame say so and close.
 */
import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List, type TextInput } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { canPay } from '#widgets/dialogs/canPay';

/** Puts up a red bag of the player's own. */
export class SendRedBagFrame extends PopUI {
  declare tierList: List;
  declare wordsInput: TextInput;
  declare leftLab: Label;
  declare sendBtn: Button;

  override initView(): void {
    this.tierList.dataProvider = new ArrayCollection(App.chat.redbagInfo.sendPointArr);
    // Something is selected from the start, so sending has an amount to read without a tap on the
    // list.
    this.tierList.selectedIndex = 0;
  }

  override initEvent(): void {
    this.sendBtn.addEventListener(Events.TOUCH_TAP, this.__sendHandler, this);
    this.listen(GEvent.RED_BAG_COUNT_UPDATE, this.__sentHandler);
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    const { sendCount, apn } = App.chat.redbagInfo;
    this.leftLab.text = Language.getString('bags_sent_today', apn, sendCount);
  }

  private __sendHandler(): void {
    const { redbagInfo: info } = App.chat;
    const points = Number(this.tierList.selectedItem);
    // Stops before anything is sent or any flag is touched if the player can't pay.
    if (!canPay({ tid: StaticData.TID_POINT_ID, count: points })) return;
    // Cleared before the request, so that a flag left from earlier can't pass for the answer to
    // this one.
    info.isSend = false;
    const words = this.wordsInput.text.trim();
    sendOnce(this, () => ChatMsgProxy.sendRedBag(points, words), GEvent.RED_BAG_COUNT_UPDATE);
  }

  /** It stands: the counts come right after. */
  private __sentHandler(): void {
    this.update();
    // The counts are redrawn in any case, but without the flag the frame stays open. It is cleared
    // once used, so one success is reported once.
    if (!App.chat.redbagInfo.isSend) return;
    App.chat.redbagInfo.isSend = false;
    msgTip(Language.getString('bags_sent'));
    GObj.disposeObject(this);
  }
}
