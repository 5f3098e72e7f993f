/*
 * Asks for a number, checks its form and sends it through `ShareMsgProxy`. While the popup is up
 * it holds `prizes.isShow` at true, a mark shared with other code: `initView` sets it and
 * `removeEvent` must clear it again.
 */
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { whenConnected } from '#core/net/whenConnected';
import { LayerManager } from '#core/screens/LayerManager';
import { Language } from '#core/text/Language';
import { type Button, Events, type TextInput } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { ShareMsgProxy } from './ShareMsgProxy.ts';

/**
 * Digits only, from five to twelve of them: `12345` passes, `1234` and `12 345` do not.
 */
const NUMBER = /^\d{5,12}$/;

/** While its mark stands, the popup for prizes that are sent stays away. */
const prizes = neighbour('entityReward', { isShow: false as boolean });

/** Asks a returning player by which number the gift can be sent. */
export class GobackPlayerInfoPop extends PopUI {
  declare qqInput: TextInput;
  declare sureBtn: Button;

  override initView(): void {
    prizes.isShow = true;
  }

  override initEvent(): void {
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.__sureHandler, this);
  }

  override removeEvent(): void {
    prizes.isShow = false;
  }

  override show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP, LayerManager.NONE_BLOCKGOUND);
  }

  private __sureHandler(): void {
    const { text: qqcode } = this.qqInput;
    if (!NUMBER.test(qqcode)) {
      // An empty field gets another message than a malformed number, and both leave the popup
      // open.
      msgTip(Language.getString(qqcode ? 'supervip04' : 'supervip03'));
      return;
    }
    whenConnected(() => ShareMsgProxy.sendGobackSharePlayerInfo({ qqcode }));
    this.dispose();
    msgTip(Language.getString('supervip06'));
  }
}
