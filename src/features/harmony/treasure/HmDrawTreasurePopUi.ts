/*
 * Sells the paid line of the track: it lists what the line brings and places the charge order.
 * Both lists are summed once from the paid tiers and the player's record, so they stay as they
 * were on opening.
 */
import { showPrice } from '#activities/BagRow';
import { App } from '#core/App';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { ChargeSubject, chargeOrder } from '#platform/game/chargeOrder';
import { PopUI } from '#widgets/base/PopUI';
import { Line, paidRewards, tiersOf, treasureOrder, treasurePrice } from './tiers.ts';

/** What the paid line brings: all of it, and its great tiers up to the next one. */
export class HmDrawTreasurePopUi extends PopUI {
  declare itemList1: List;
  declare itemList2: List;
  declare buyBtn: Button;

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => {
      // The order text carries the same price, 5,68 for a price of 68, and world.ts knows the sale
      // by it.
      chargeOrder(treasurePrice(), ChargeSubject.OFFER, treasureOrder());
      this.dispose();
    });
  }

  override initView(): void {
    showPrice(this.buyBtn, { money: treasurePrice() });
  }

  override initData(): void {
    // At 200 points the great list sums the tiers at 150 and 480, the latter being the first not
    // reached.
    const { all, great } = paidRewards(tiersOf(Line.PAID), App.harmony.hmtreasureInfo);
    this.itemList1.dataProvider = new ArrayCollection(all);
    this.itemList2.dataProvider = new ArrayCollection(great);
  }
}
