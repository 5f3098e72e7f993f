import { gate, passes } from '#core/gates/passes';
import { type Button, Events, type TextInput } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { ApprenticeshipMsgProxy } from './ApprenticeshipMsgProxy.ts';
import { Op } from './protocol.ts';

/** A name with its server before it: S12.Name. */
const FULL_NAME = /^S\d+\./;

/** Searches for one player, who then stands on the wall. */
export class ApprenticeShipSeekFrame extends PopUI {
  declare nameInput: TextInput;
  declare confirmBtn: Button;

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, this.__confirmHandler, this);
  }

  private __confirmHandler(): void {
    const name = this.nameInput.text.trim();
    if (!passes(gate(() => FULL_NAME.test(name), 'apprentice48'))) return;
    ApprenticeshipMsgProxy.sendTeacherPupil(Op.FIND, null, null, name);
    this.__closeHandler();
  }
}
