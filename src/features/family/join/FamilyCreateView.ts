import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { type Button, Events, type TextInput } from '#engine';
import { checkWords } from '#platform/game/checkWords';
import { BaseUI } from '#widgets/base/BaseUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { canPay } from '#widgets/dialogs/canPay';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { FOUNDING } from '../state/rules.ts';

/** Founds a family: all it takes is a name, and something for the roof. */
export class FamilyCreateView extends BaseUI {
  declare nameInput: TextInput;
  declare costLine: CostLine;
  declare foundBtn: Button;

  override initEvent(): void {
    this.foundBtn.addEventListener(Events.TOUCH_TAP, this.__foundHandler, this);
  }

  override initData(): void {
    this.costLine.cost = FOUNDING;
  }

  private __foundHandler(): void {
    const name = this.nameInput.text.trim();
    if (!App.family.checkFamilyName(name) || !canPay(FOUNDING)) return;
    checkWords(name, () => {
      if (!this.disposed) sendOnce(this, () => FamilyMsgProxy.sendFound(name), GEvent.FAMILY_INFO_UPDATE);
    });
  }
}
