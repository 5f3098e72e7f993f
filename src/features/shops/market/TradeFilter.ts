import { type CheckBox, Events } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { Trade } from './trade.ts';

/** Which goods the player wants to see: gear, fairy items, or without a tick all of them. Raises CHANGE. */
export class TradeFilter extends BaseUI {
  declare equipBtn: CheckBox;
  declare demonBtn: CheckBox;

  /** A kind of `Trade`; 0 for all. */
  get category(): number {
    const [isGear, isFairy] = [this.equipBtn, this.demonBtn].map(({ selected }) => selected);
    if (isGear === isFairy) return 0;
    return isGear ? Trade.GEAR : Trade.FAIRY_ITEMS;
  }

  override initEvent(): void {
    for (const box of [this.equipBtn, this.demonBtn])
      box.addEventListener(Events.CHANGE, () => this.dispatch(Events.CHANGE));
  }
}
