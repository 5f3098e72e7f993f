/*
 * Takes a new name from the player, checks it and sends it. The tap itself doesn't close the
 * popup: ZHEN_MANAGER_RENAME does, so a name that fails the check stays in the field to be
 * changed.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { type Button, Events, type TextInput } from '#engine';
import { checkWords } from '#platform/game/checkWords';
import { PopUI } from '#widgets/base/PopUI';
import { WulinLeagueMsgProxy } from '../WulinLeagueMsgProxy.ts';

/** What the master of the league wants to be called. */
export class TaiChenTitlePopUi extends PopUI {
  declare nameInput: TextInput;
  declare sureBtn: Button;

  override initEvent(): void {
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.__sureHandler, this);
    this.listen(GEvent.ZHEN_MANAGER_RENAME, () => GObj.disposeObject(this));
  }

  override initData(): void {
    this.nameInput.text = App.wulinLeague.masterInfo.master_name ?? '';
  }

  private __sureHandler(): void {
    const name = this.nameInput.text.trim();
    // The send is handed over as a bare function, so it can't count on its own this.
    if (App.family.checkFamilyName(name)) checkWords(name, WulinLeagueMsgProxy.sendZhenwuChangeName);
  }
}
