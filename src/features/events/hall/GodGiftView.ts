/*
 * Shows the first bag of an activity record: its goods, and one button that buys it. `draw` fills
 * both from the record it is handed, while the tap handler from `initEvent` goes back to
 * `this.record` for the bag.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { showPrice } from '#activities/BagRow';
import { buyBag, isOnSale, priceOf } from '#activities/bags';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';

/** The gift itself: what is in it, and its price. */
export class GodGiftView extends ActivityPage {
  declare goodsList: List;
  declare buyBtn: Button;

  override initEvent(): void {
    super.initEvent();
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => {
      // Read at the tap, so the bag is the one held now; without a record or a bag the tap does
      // nothing.
      const bag = this.record?.bagList[0];
      if (bag) buyBag(this, bag);
    });
  }

  protected override draw({ bagList: [bag] }: FunnyVo): void {
    if (!bag) return;
    const price = priceOf(bag);
    const isBought = bag.status === BagStatus.DONE;
    this.goodsList.dataProvider = new ArrayCollection(bag.getGoods());
    this.buyBtn.enabled = !isBought;
    // A bought bag keeps its button in view, though disabled, even when `isOnSale` is false.
    showPart(this.buyBtn, isBought || isOnSale(bag));
    if (price) showPrice(this.buyBtn, price);
    if (isBought) this.buyBtn.label = Language.getString('funny40');
  }
}
