import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { hasBit } from '#core/hasBit';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { type Button, Events } from '#engine';
import { isSold } from '#platform/game/isSold';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { dressPlaque } from '../base/doors.ts';

const POPUP = 'FirstChargePopUi';
/** The first purchase is rewarded on so many days. */
const DAYS = [1, 2, 3];

/** The way to the reward for the first purchase. It stands in the column at the left. */
export class FirstChargeBar extends BaseUI {
  declare firstChargeBtn: Button;
  private isOffered = false;

  static get instance(): FirstChargeBar {
    return instanceOf(FirstChargeBar);
  }

  show(): void {
    this.isOffered = true;
  }

  hide(): void {
    this.isOffered = false;
  }

  isShow(): boolean {
    return this.isOffered && App.ui.hasPopup(POPUP) && hasGifts();
  }

  showPop(): void {
    if (App.ui.hasPopup(POPUP)) App.ui.popupByName(null, POPUP);
  }

  override initView(): void {
    dressPlaque(this.firstChargeBtn, { family: 'shop', icon: 'first_charge', label: 'bar_first_charge' });
  }

  override initEvent(): void {
    this.firstChargeBtn.addEventListener(Events.TOUCH_TAP, this.showPop, this);
    dots(this, {
      on: this.firstChargeBtn,
      rule: () => DAYS.some((day) => App.vip.checkFirstCharge(day)),
      events: [GEvent.FIRST_CHARGE_INFO, KsEvent.UPDATE_HOUR24],
    });
  }

  /** With the game's end. */
  end(): void {
    this.dispose();
  }
}

/** Whoever has recharged is led there until the last gift is taken, others as long as they have no VIP grade to speak of. */
function hasGifts(): boolean {
  const { hasFirstCharge, firsrtChargeState } = App.vip;
  if (!hasFirstCharge) return isSold() && standing.vip() < StaticData.FIRST_CHARGE_HIDE_LV;
  return DAYS.some((day) => !hasBit(firsrtChargeState, day - 1));
}
