/*
 * Shows a dish, and how many guests it still needs as long as the activity's gates are shut. A
 * dish already bought counts as served, whoever sits there.
 */
import { BagRow } from '#activities/BagRow';
import { gatesOf } from '#activities/bags';
import { BagStatus } from '#activities/records';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { seatsOf } from './activities.ts';

/** A dish for so many guests. */
export class SpecialOfferItem extends BagRow {
  declare seatsLab: Label;

  override dataChanged(): void {
    super.dataChanged();
    const { data: bag, initFinish } = this;
    if (!initFinish || !bag) return;
    const isServed = bag.status === BagStatus.DONE || gatesOf(bag).every(({ test }) => test());
    this.seatsLab.text = isServed ? '' : Language.getString('offer_seats', seatsOf(bag));
    // Runs after the base class has laid out the button, and takes it away while guests are
    // missing.
    if (!isServed) showPart(this.actionBtn, false);
  }
}
