import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { neighbour } from '#core/neighbours';
import { instanceOf } from '#core/services';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { EntryBtn } from '../base/EntryBtn.ts';
import { runs } from '../top/activities.ts';
import { offers } from './activities.ts';
import { isSpiritRoot, spiritRootEnd } from './leftTests.ts';

const guide = neighbour('guide', { isPointing: false as boolean });

/** The first days are for the god card. */
const CARD_DAYS = 3;

const isEarly = () => DateUtil.getDayNumber() <= CARD_DAYS;

/** A player who has just come looks around first. */
const FIRST_LOOK = 60;

/** What has already opened by itself in this run. The buttons come and go with their offers. */
export class OpenedOffers {
  GodCardBuyIsHaveShow = false;
  TenTimesIsHaveShow = false;
  private readonly since = App.clock.serverSecond;

  /** Nothing opens over what the player looks at, or in place of it. */
  get isWelcome(): boolean {
    const isBusy = App.ui.existUI || App.ui.isOpening || App.layer.topLayer.isCovered || guide.isPointing;
    return !isBusy && App.clock.serverSecond - this.since >= FIRST_LOOK;
  }

  static get instance(): OpenedOffers {
    return instanceOf(OpenedOffers);
  }
}

/** A button with the time left below its icon. */
class TimedBtn extends EntryBtn {
  protected showTime(endSecond: number): void {
    if (endSecond !== this.timeVal) this.preData(false, endSecond > 0, '', endSecond);
  }
}

/** Counts down to the end of the offer, and goes with it. */
export class SpiritRootBtn extends TimedBtn {
  override initEvent(): void {
    super.initEvent();
    this.listen(KsEvent.HEARTBEAT, () => {
      if (!isSpiritRoot()) this.dispose();
    });
  }

  override update(): void {
    super.update();
    this.showTime(spiritRootEnd());
  }
}

/** Counts down to the end of the god card's sale, and opens the hall for it once by itself. */
export class PrivilegeHallBtn extends TimedBtn {
  override initEvent(): void {
    super.initEvent();
    this.listen(KsEvent.HEARTBEAT, this.__countDownHandler);
  }

  __countDownHandler(): void {
    const card = offers.isGetGodCardBuy() ? null : offers.godCardBuyVo;
    const end = card?.endTime ?? 0;
    this.showTime(end > App.clock.serverSecond ? end : 0);
    const opened = OpenedOffers.instance;
    const isFirstTime = runs(card) && this.stage !== null && !opened.GodCardBuyIsHaveShow;
    if (!isFirstTime || !isEarly() || !App.vip.hasFirstCharge || !opened.isWelcome) return;
    opened.GodCardBuyIsHaveShow = true;
    SwitchHelps.openPrivilege();
  }
}

/** Opens its screen once by itself; in the first days only after the god card has been bought. */
export class TenTimesBtn extends EntryBtn {
  override initEvent(): void {
    super.initEvent();
    this.listen(KsEvent.HEARTBEAT, this.invite);
  }

  private invite(): void {
    const opened = OpenedOffers.instance;
    const isReady = !isEarly() || (runs(offers.godCardBuyVo) && offers.isGetGodCardBuy());
    if (opened.TenTimesIsHaveShow || !this.stage || !isReady || !opened.isWelcome) return;
    opened.TenTimesIsHaveShow = true;
    SwitchHelps.openTenTimes();
  }
}
