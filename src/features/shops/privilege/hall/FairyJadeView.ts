import { App } from '#core/App';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { CardPage } from './CardPage.ts';
import { timeCards } from './timeCards.ts';

const CHOICE = 'GodCardBuyPopUi';

/** Cards that last a week, a month or for ever, and bring jade on each day. */
export class FairyJadeView extends CardPage {
  protected override readonly rows = timeCards;

  /** While the pack is sold, too, the player chooses. */
  protected override __buyHandler(): void {
    const { card, currIndex } = this;
    const { funny } = App;
    const bag = funny.godCardBuyVo?.isExist && !funny.isGetGodCardBuy() && funny.godCardBuy;
    if (card.isWaiting() || !bag || !App.ui.hasPopup(CHOICE)) {
      super.__buyHandler();
      return;
    }
    const order = { total_fee: 100 * card.price(), subject: ChargeSubject.TIME_CARD + currIndex };
    const pack = {
      total_fee: 100 * Number(bag.conditionList[0].value),
      subject: ChargeSubject.BAG,
      levelId: bag.id,
    };
    void App.ui.popupByName(null, CHOICE, currIndex + 1, order, pack);
  }
}
