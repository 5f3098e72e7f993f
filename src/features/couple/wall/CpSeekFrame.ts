import { type Button, Events, type TextInput } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { CpMsgProxy } from '../core/CpMsgProxy.ts';

/** Asks somebody by name. How that ends is told by a notice. */
export class CpSeekFrame extends PopUI {
  declare nameInput: TextInput;
  declare confirmBtn: Button;

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, this.__confirmHandler, this);
  }

  private __confirmHandler(): void {
    CpMsgProxy.sendSeek(this.nameInput.text.trim());
    this.__closeHandler();
  }
}
