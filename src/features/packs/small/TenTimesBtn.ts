import { SwitchHelps } from '#core/gates/SwitchHelps';
import { EntryBtn } from '#hud/base/EntryBtn';
import { offers, runs } from '#hud/side/activities';
import { afterShopping, isEarly, OpenedOffers } from '#hud/side/offerButtons';

/** Opens its screen once by itself; in the first days only after the god card has been bought. */
export class TenTimesBtn extends EntryBtn {
  override initEvent(): void {
    super.initEvent();
    afterShopping(this, () => this.invite());
  }

  private invite(): void {
    const opened = OpenedOffers.instance;
    const isReady = !isEarly() || (runs(offers.godCardBuyVo) && offers.isGetGodCardBuy());
    if (opened.TenTimesIsHaveShow || !this.stage || !isReady) return;
    opened.TenTimesIsHaveShow = true;
    SwitchHelps.openTenTimes();
  }
}
