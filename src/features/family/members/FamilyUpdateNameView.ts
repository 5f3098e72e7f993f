/*
 * Shows the present family name and the price of another, and takes the new one. A tap goes
 * through points, waiting time, the rules for names and the word check before anything is sent.
 * Sending doesn't count as success: the label and the tip wait until FAMILY_INFO_UPDATE brings a
 * different name.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type TextInput } from '#engine';
import { checkWords } from '#platform/game/checkWords';
import { BaseUI } from '#widgets/base/BaseUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { nameWaited } from './waits.ts';

/**
 * Read anew at each use, for the display and for the check. A config value that isn't a number
 * gives NaN and so a price of 0.
 */
const price = () => Number.parseInt(TemplateManager.getConfigValue(ConfigConst.FAMILY_RENAME_COST), 10) || 0;

/** The present name, and the field for another one. */
export class FamilyUpdateNameView extends BaseUI {
  declare currLab: Label;
  declare nameInput: TextInput;
  declare costLine: CostLine;
  declare sureBtn: Button;

  override initEvent(): void {
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.__sureHandler, this);
    this.listen(GEvent.FAMILY_INFO_UPDATE, this.__infoHandler);
  }

  override initData(): void {
    this.currLab.text = App.family.info.name;
    this.costLine.cost = { tid: StaticData.TID_POINT_ID, count: price() };
  }

  /** The platform has nothing against the new name. */
  checkDirty(name: string): void {
    if (!this.disposed) sendOnce(this, () => FamilyMsgProxy.sendRename(name), GEvent.FAMILY_INFO_UPDATE);
  }

  private __infoHandler(): void {
    const { name } = App.family.info;
    // The event comes for other news of the family too. The label serves as memory of the last
    // known name, so the tip appears once for each change.
    if (name === this.currLab.text) return;
    msgTip(Language.getString('famadmin26'));
    this.currLab.text = name;
  }

  private __sureHandler(): void {
    const name = this.nameInput.text.trim();
    // Points are asked first, and || stops there if they are short, so the waiting gate is reached
    // only by somebody who can pay.
    if (!App.player.isPointEnough(price(), true) || !passes(nameWaited)) return;
    if (App.family.checkFamilyName(name)) checkWords(name, () => this.checkDirty(name));
  }
}
