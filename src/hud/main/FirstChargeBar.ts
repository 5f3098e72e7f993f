import { App } from '#core/App';
import { instanceOf } from '#core/services';
import { type Button, Events } from '#engine';
import { BarView } from '../base/BarView.ts';

const POPUP = 'FirstChargePopUi';

/** The way to the reward for the first purchase. It stays away as long as there is nothing to buy. */
export class FirstChargeBar extends BarView {
  declare firstChargeBtn: Button;

  static get instance(): FirstChargeBar {
    return instanceOf(FirstChargeBar);
  }

  constructor() {
    super('FirstChargeBar');
  }

  override show(): void {
    if (App.ui.hasPopup(POPUP)) super.show();
  }

  showPop(): void {
    if (App.ui.hasPopup(POPUP)) App.ui.popupByName(null, POPUP);
  }

  override initEvent(): void {
    this.firstChargeBtn.addEventListener(Events.TOUCH_TAP, this.showPop, this);
  }
}
