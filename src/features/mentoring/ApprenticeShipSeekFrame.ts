/*
 * Takes a typed name, completes it with a server prefix if needed, and sends the search. The frame
 * closes right after sending, without waiting for an answer.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { type Button, Events, type TextInput } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { ApprenticeshipMsgProxy } from './ApprenticeshipMsgProxy.ts';
import { Op } from './protocol.ts';

/** A name with its server before it: S12.Name. */
const FULL_NAME = /^S\d+\./i;

/** Searches for one player, who then stands on the wall. */
export class ApprenticeShipSeekFrame extends PopUI {
  declare nameInput: TextInput;
  declare confirmBtn: Button;

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, this.__confirmHandler, this);
  }

  private __confirmHandler(): void {
    const typed = this.nameInput.text.trim();
    if (!passes(gate(() => !!typed, 'pleaseInputName'))) return;
    // 's12.Ann' already has a prefix, in either case of the letter, and is sent as typed; plain
    // 'Ann' gets the player's own ssite in front.
    const name = FULL_NAME.test(typed) ? typed : App.playerVo.ssite + typed;
    ApprenticeshipMsgProxy.sendTeacherPupil(Op.FIND, null, null, name);
    this.__closeHandler();
  }
}
