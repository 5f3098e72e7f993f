import { ActivityFrame } from '#activities/ActivityFrame';
import { App } from '#core/App';
import { type Button, Events } from '#engine';
import { rebate } from './activities.ts';

/** Money that comes back, in several ways. Beside them lies a little gift for whoever recharges at all. */
export class RebateFrame extends ActivityFrame {
  declare giftBtn: Button;
  protected override readonly activities = [rebate];

  override initEvent(): void {
    super.initEvent();
    this.giftBtn.addEventListener(Events.TOUCH_TAP, () => void App.ui.popupByName(null, 'MicroGiftPopUi'));
  }
}
