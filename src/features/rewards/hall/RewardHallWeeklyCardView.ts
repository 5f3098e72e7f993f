/*
 * Lists the days of the week card and offers the card while the player has none. Every update of
 * the card changes the text, the button and the room of the list together, then scrolls to the
 * current day. The rows get just a day number and read the rest themselves.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  Events,
  type Label,
  type List,
  parseMarkup,
  type Scroller,
} from '#engine';
import { chargeOrder } from '#platform/game/chargeOrder';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import { WEEK_CARD, WEEK_CARD_DAYS, WEEK_CARD_PRICE } from './weekCard.ts';

/** A row with its gap, and the room of the button. */
const ROW = 94;
const ABOVE_BUTTON = 70;

/** A card that brings a gift on each of seven days. */
export class RewardHallWeeklyCardView extends BaseUI {
  declare week_packsScroller: Scroller;
  declare week_packsList: List;
  declare descLab: Label;
  declare buyBtn: Button;

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    this.listen(GEvent.WEEKLY_CARD_UPDATE, this.showCard);
  }

  override initData(): void {
    // Day numbers from 1, as the rows take 0 for no day.
    const days = Array.from({ length: WEEK_CARD_DAYS }, (_, index) => index + 1);
    this.week_packsList.dataProvider = new ArrayCollection(days);
    this.showCard();
  }

  private __buyHandler(): void {
    const order = () => chargeOrder(WEEK_CARD_PRICE, WEEK_CARD);
    sendOnce(this, order, [GEvent.WEEKLY_CARD_UPDATE, GEvent.PAY_SUCCESS]);
  }

  private showCard(): void {
    const { isWeeklyCard, weekDay } = App.rewardHall;
    const price = TolvaneUtil.moneyText(WEEK_CARD_PRICE);
    // Counts the days after today: on day 3 of 7 it says 4.
    const text = isWeeklyCard
      ? Language.getString('rewardhal35', WEEK_CARD_DAYS - weekDay)
      : TolvaneUtil.tranString(Language.getString('rewardhal31', price));
    this.descLab.textFlow = parseMarkup(text);
    showPart(this.buyBtn, !isWeeklyCard);
    // The list ends where the button was, and begins with today.
    this.week_packsScroller.bottom = isWeeklyCard ? 0 : ABOVE_BUTTON;
    // The new bottom changes the height of the list. Without a layout at once, maxScrollV would
    // still belong to the old height.
    this.stage?.layoutNow();
    const { maxScrollV } = this.week_packsScroller;
    // Day 3 scrolls by 2 rows, 188, or as far as the list goes. The inner maximum keeps day 0 from
    // giving -94.
    this.week_packsScroller.scrollV = Math.min(ROW * Math.max(weekDay - 1, 0), maxScrollV);
  }
}
