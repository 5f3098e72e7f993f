/*
 * Lets a player type a new name for one skin of a companion and sends it to the server. Opening
 * the popup stores the type, the skin and the operation number that OPS gives for the type. A tap
 * on the button then checks the switch and the name, and checkDirty sends the request and closes
 * the popup.
 */
import { nameFault } from '#boot/login/roleName';
import { gate, passes } from '#core/gates/passes';
import { isopen } from '#core/gates/switches';
import { LoginManager } from '#core/login/LoginManager';
import { LONGEST_NAME } from '#core/player/followerNames';
import { MasterType } from '#core/tables/MasterType';
import { type Button, Events, type Label, type TextInput } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { Alert } from '#widgets/dialogs/Alert';
import { ImmortalMsgProxy } from '../core/ImmortalMsgProxy.ts';

const RENAMING = 1092;

/** What is renamed, by companion type or the master type of children. */
const OPS: Readonly<Record<number, number | undefined>> = {
  [MasterType.PET]: 1,
  [MasterType.PARTNER]: 2,
  [MasterType.FIRE]: 3,
  [MasterType.CHILD]: 4,
  [MasterType.ZEDLING]: 5,
};

/** Gives a skin a name of the player's own: `App.ui.popupByName(UIConst.IMM_PET, 'ImmRenameView', type, skin)`. */
export class ImmRenameView extends PopUI {
  declare titleLab: Label;
  declare newNameText: TextInput;
  declare sureBtn: Button;
  immType = 0;
  subType = 0;
  op: number | undefined;

  protected override draw(type?: number, skin?: number): void {
    this.predata(type, skin);
  }

  predata(immType?: number, subType?: number): void {
    // Without both values the earlier target stays as it was.
    if (immType === undefined || subType === undefined) return;
    Object.assign(this, { immType, subType, op: OPS[immType] });
  }

  override initEvent(): void {
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.__confirmBtnClickHandler, this);
  }

  /** Takes a name that somebody has approved. */
  checkDirty(name: string): void {
    // A type that OPS does not list has no operation number, so nothing is sent and the popup
    // stays open.
    if (this.destory || this.op === undefined) return;
    ImmortalMsgProxy.sendImmRename(this.op, this.subType, name);
    this.dispose();
  }

  private __confirmBtnClickHandler(): void {
    if (!passes(gate(() => isopen(RENAMING), 'public112'))) return;
    // The name is trimmed before the check, so outer spaces neither count towards LONGEST_NAME nor
    // get sent.
    const name = this.newNameText.text.trim();
    const fault = nameFault(name, LONGEST_NAME);
    if (fault) Alert.show2({ text: LoginManager.instance.getMsgPrompt(fault), flag: Alert.YES });
    else this.checkDirty(name);
  }
}
