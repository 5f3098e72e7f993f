/*
 * Asks a buyer of one offer whether he would rather take the whole group. The view passes in the
 * chosen bag and the bundle, and both buttons go through the same steps: label, gates, purchase,
 * close.
 */
import { buyBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { GObj } from '#core/GObj';
import { passes } from '#core/gates/passes';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { discountGift } from './activity.ts';
import { moneyOf } from './moneyOf.ts';

/** Who buys one offer hears that all together cost less. */
export class DiscountGifTipsPopUI extends PopUI {
  declare allLab: Label;
  declare oneBtn: Button;
  declare allBtn: Button;

  protected override draw(bag?: FunnyBagData, all?: FunnyBagData): void {
    // Both bags are needed, as the popup compares their prices; with one missing it stays undrawn.
    if (!bag || !all) return;
    // The skin is completed first, because the lines below write to its parts.
    this.completeSkin();
    this.allLab.text = moneyOf(all);
    this.offer(this.oneBtn, 'discount_one', bag);
    this.offer(this.allBtn, 'discount_all', all);
  }

  /** What the player may not buy yet leaves the choice open. */
  private offer(button: Button, text: TextKey, bag: FunnyBagData): void {
    button.label = Language.getString(text, moneyOf(bag));
    button.addEventListener(Events.TOUCH_TAP, () => {
      // Each limit not yet reached yields a gate that fails, so one is enough to stop here, before
      // the purchase and with the popup still open.
      if (!passes(...(discountGift.gates?.(bag) ?? []))) return;
      buyBag(this, bag);
      GObj.disposeObject(this);
    });
  }
}
