import { GObj } from '#core/GObj';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { type Button, Events } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** A little gift for whoever recharges while there are rebates. */
export class MicroGiftPopUi extends PopUI {
  declare gotoBtn: Button;

  override initEvent(): void {
    this.gotoBtn.addEventListener(Events.TOUCH_TAP, () => {
      SwitchHelps.openRecharge();
      GObj.disposeObject(this);
    });
  }
}
