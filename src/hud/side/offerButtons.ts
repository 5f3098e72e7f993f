import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { neighbour } from '#core/neighbours';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { type ScreenId, UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { EntryBtn } from '../base/EntryBtn.ts';
import { runs } from '../top/activities.ts';
import { type Offer, offers } from './activities.ts';
import { isSpiritRoot, spiritRootEnd } from './leftTests.ts';

const guide = neighbour('guide', { isPointing: false as boolean });

/** The first days are for the god card. */
const CARD_DAYS = 3;

const isEarly = () => DateUtil.getDayNumber() <= CARD_DAYS;

/** What has already opened by itself in this run. The buttons come and go with their offers. */
export class OpenedOffers {
  GodCardBuyIsHaveShow = false;
  TenTimesIsHaveShow = false;

  /** Nothing opens over what the player looks at, or in place of it. */
  get isWelcome(): boolean {
    return !(App.ui.existUI || App.ui.isOpening || App.layer.topLayer.isCovered || guide.isPointing);
  }

  static get instance(): OpenedOffers {
    return instanceOf(OpenedOffers);
  }
}

/** An offer that opens by itself calls nobody away from the map: it comes as the player leaves the market. */
function afterShopping(button: EntryBtn, invite: () => void): void {
  button.listen(GEvent.CLOSE_FRAME_DESTORY, (screen: ScreenId) => {
    if (screen === UIConst.SHOP && OpenedOffers.instance.isWelcome) invite();
  });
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
