/*
 * Lists the gifts for power and offers the pack that unlocks them. Two activities work together:
 * the gifts come from one and fill the page, the price of the pack from the other. An update of
 * the player's activities looks up the gifts again, and `draw` sets button, hint and bought mark
 * by whether the pack is owned.
 */
import { ActivityPage, PageTime } from '#activities/ActivityPage';
import { showPrice } from '#activities/BagRow';
import { priceOf } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { type Button, type DisplayObject, Events } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { isPackBought } from './fightPurchase.ts';

/** The gifts for power, those that were taken last. */
export class FightCompleteView extends ActivityPage {
  declare buyBtn: Button;
  declare boughtImg: DisplayObject;
  /** Says why nothing can be claimed yet. */
  declare needLab: DisplayObject;
  protected override readonly time = PageTime.COUPON;

  override initEvent(): void {
    super.initEvent();
    // Looked up at each tap; if that window is not there, the tap does nothing.
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.getUIById(UIConst.FIGHT_PURCHASE)?.preData?.(0),
    );
    this.listen(GEvent.FUNNY_USER_UPDATE, this.initData);
  }

  override initData(): void {
    this.funnyData = App.funny.findFightPurchaseBagFunny();
  }

  protected override bagsOf({ bagList }: FunnyVo): readonly FunnyBagData[] {
    // Sorts a copy, since sort works in place and would reorder the shared list. Taken gifts have
    // the highest status and so come last.
    return [...bagList].sort((a, b) => a.status - b.status);
  }

  protected override draw(): void {
    // Without the activity there is no pack, and the button keeps the price it had.
    const [pack] = App.funny.findFightPurchaseFunny()?.bagList ?? [];
    const price = pack && priceOf(pack);
    if (price) showPrice(this.buyBtn, price);
    // Button and hint go together, and the mark takes their place after the purchase.
    for (const part of [this.buyBtn, this.needLab]) showPart(part, !isPackBought());
    showPart(this.boughtImg, isPackBought());
  }
}
