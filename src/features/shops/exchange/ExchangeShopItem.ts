/*
 * Draws one ware of an exchange and lets the player buy it. The conditions from needsOf serve both
 * the purchase and the text, so the row cannot name other needs than the ones the button is given.
 * Until all are met, needLab is shown and the cost line is hidden.
 */
import { buyBag } from '#activities/bags';
import { FunnyShopItem } from '#activities/FunnyShopItem';
import { BagStatus } from '#activities/records';
import { Language } from '#core/text/Language';
import { Events, type Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { needsOf } from './activities.ts';

/** Goods for the money of an activity. What else it takes stands where else the number left does. */
export class ExchangeShopItem extends FunnyShopItem {
  declare needLab: Label;

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => {
      // The data is read at the tap, so a row that has been given another ware buys the one it
      // shows now.
      if (this.data) buyBag(this, this.data, { gates: needsOf(this.data) });
    });
  }

  override dataChanged(): void {
    super.dataChanged();
    const { data: bag, initFinish } = this;
    if (!initFinish || !bag) return;
    const { value = 0, p6 = 0 } = bag.conditionList[0] ?? {};
    const [isVip, isRealm] = needsOf(bag).map(({ test }) => test());
    // The VIP grade is named first: with both needs unmet the player reads only that one, and the
    // realm once his grade suffices.
    const need = isVip ? Language.getString('exchange_realm', p6) : Language.getString('shop32', value);
    const isOpen = isVip && isRealm;
    this.needLab.text = isOpen ? '' : need;
    showPart(this.needLab, !isOpen);
    if (!isOpen) showPart(this.costLine, false);
    showDot(this.buyBtn, bag.status === BagStatus.CLAIMABLE);
  }
}
