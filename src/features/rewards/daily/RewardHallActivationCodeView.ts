/*
 * Sends a typed gift code to the server and shows the current bulletin below it. The bulletin
 * lives in App.common.bulletinInfo: opening the view asks for it, and BULLETIN_INFO has the labels
 * written again from there.
 */
import { App } from '#core/App';
import { msgTip, usable } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type Scroller, type TextInput } from '#engine';
import { ActivityMsgProxy } from '#features/events/heaven/ActivityMsgProxy';
import { BaseUI } from '#widgets/base/BaseUI';
import { askBulletin } from '#widgets/personal/notices/askBulletin';

/** Where a gift code is handed in, beside the words of the server. */
export class RewardHallActivationCodeView extends BaseUI {
  declare redemption_codeTxt: TextInput;
  declare submitBtn: Button;
  declare titleTxt: Label;
  declare contentTxt: Label;
  declare bulletinScroller: Scroller;
  readonly isShort = true;

  override initEvent(): void {
    this.submitBtn.addEventListener(Events.TOUCH_TAP, this.__submitHandler, this);
    this.listen(GEvent.BULLETIN_INFO, this.__bulletinHandler);
  }

  override initData(): void {
    App.common.bulletinInfo.f = false;
    askBulletin();
    // Shows what is already at hand, so the labels aren't blank while the answer is on its way.
    this.__bulletinHandler();
  }

  override dispose(): void {
    // Guarded by destory, so that a repeated dispose leaves the scroller alone; it is stopped
    // before the base class takes the view down.
    if (!this.destory) this.bulletinScroller.stopAnimation();
    super.dispose();
  }

  private __submitHandler(): void {
    const { text } = this.redemption_codeTxt;
    // Whatever comes of it, the server says so in words.
    if (usable(text)) sendOnce(this, () => ActivityMsgProxy.takeGift(text), []);
    else msgTip(Language.getString(95));
  }

  private __bulletinHandler(): void {
    const { t, c } = App.common.bulletinInfo;
    this.titleTxt.text = t;
    this.contentTxt.text = c;
  }
}
