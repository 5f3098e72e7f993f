import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { type ScreenId, UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { EntryBtn } from '../base/EntryBtn.ts';

const guide = neighbour('guide', { isPointing: false as boolean });

/** The first days are for the god card. */
const CARD_DAYS = 3;

export const isEarly = () => DateUtil.getDayNumber() <= CARD_DAYS;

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
export function afterShopping(button: EntryBtn, invite: () => void): void {
  button.listen(GEvent.CLOSE_FRAME_DESTORY, (screen: ScreenId) => {
    if (screen === UIConst.SHOP && OpenedOffers.instance.isWelcome) invite();
  });
}

/** A button with the time left below its icon. */
export class TimedBtn extends EntryBtn {
  protected showTime(endSecond: number): void {
    if (endSecond !== this.timeVal) this.preData(false, endSecond > 0, '', endSecond);
  }
}
