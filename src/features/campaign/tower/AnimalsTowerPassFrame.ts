import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { type Button, Events } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { CopyTab } from '../hub/copyTab.ts';

/** Tells that a tower is climbed to its top, and leads back to all towers. */
export class AnimalsTowerPassFrame extends PopUI {
  declare confirmBtn: Button;

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
  }

  override __closeHandler(): void {
    super.__closeHandler();
    App.ui.closeAll();
    SwitchHelps.openCampaign(CopyTab.BEASTS);
  }
}
