import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import type { Entry } from '#hud/base/entries';
import { type Offer, offers, runs } from '#hud/side/activities';
import { afterShopping, isEarly, OpenedOffers, TimedBtn } from '#hud/side/offerButtons';
import { anyRed } from '#redpoint/anyRed';

const isGiftWaiting = anyRed(
  'checkPrivilegeRedPoint',
  'checkFairyJadeRedPoint',
  'checkPeakPrivilegeRedPoint',
);

/** The hall is lit for goods that wait there, and beckons until the player has some privilege. */
export function isPrivilegeRed(): boolean {
  if (isGiftWaiting()) return true;
  const { isSilver, isGold, isPoint } = App.supreme.supremeVO;
  const { weekDays, monthTimeDays, foreverDays } = App.player.rechargeCardInfo;
  const hasAny = isSilver || isGold || isPoint || weekDays || monthTimeDays || foreverDays;
  return !hasAny && App.privilege.privilegePointStatus;
}

/** Counts down to the end of the god card's sale, and opens the hall for it once by itself. */
class PrivilegeHallBtn extends TimedBtn {
  override initEvent(): void {
    super.initEvent();
    this.listen(KsEvent.HEARTBEAT, this.__countDownHandler);
    afterShopping(this, () => this.invite());
  }

  __countDownHandler(): void {
    const end = this.card?.endTime ?? 0;
    this.showTime(end > App.clock.serverSecond ? end : 0);
  }

  private get card(): Offer | null {
    return offers.isGetGodCardBuy() ? null : offers.godCardBuyVo;
  }

  private invite(): void {
    const opened = OpenedOffers.instance;
    const isFirstTime = runs(this.card) && this.stage !== null && !opened.GodCardBuyIsHaveShow;
    if (!isFirstTime || !isEarly() || !App.vip.hasFirstCharge) return;
    opened.GodCardBuyIsHaveShow = true;
    SwitchHelps.openPrivilege();
  }
}

/** The way to the hall at the left, beside the one in the top bar. */
export const hallEntry: Entry = {
  bar: 'left',
  type: TopButtonType.PRIVILEGE_HALL,
  place: 20,
  label: 'privileges_entry',
  icon: 'privilegehall_left',
  open: () => SwitchHelps.openPrivilege(),
  show: () => App.privilege.checkPrivilege(),
  dot: isPrivilegeRed,
  events: [
    GEvent.FUNNY_TEMP_UPDATE,
    GEvent.FUNNY_USER_UPDATE,
    GEvent.HIDE_IN_IOS,
    GEvent.SUPREME_CARD_UPDATE,
    GEvent.RECHARGE_CARD_UPDATE,
    GEvent.PRIVILEGE_REWARD_UPDATE,
    GEvent.CHAPTER_CHANGE,
  ],
  button: PrivilegeHallBtn,
};
