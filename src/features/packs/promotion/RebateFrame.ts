import { ActivityFrame } from '#activities/ActivityFrame';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { type Button, Events } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { rebate } from './activities.ts';

/** Money that comes back, in several ways. Beside them lies a little gift for whoever recharges at all. */
export class RebateFrame extends ActivityFrame {
  declare giftBtn: Button;
  protected override readonly activities = [rebate];

  override initEvent(): void {
    super.initEvent();
    this.giftBtn.addEventListener(Events.TOUCH_TAP, () => void App.ui.popupByName(null, 'MicroGiftPopUi'));
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.showGift);
  }

  override initData(): void {
    super.initData();
    this.showGift();
  }

  /** It comes with the first recharge of these days, and no other. */
  private showGift(): void {
    const isAhead = this.shown.some(({ isExpired, actData }) => !isExpired && !actData.p1);
    showPart(this.giftBtn, isAhead);
  }
}
