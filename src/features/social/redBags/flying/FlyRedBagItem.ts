/*
 * Draws a flying red bag as a list row with a button to catch it. The tap goes to App.FlyRedBag,
 * which picks the right request for the kind of giver, and the row itself marks nothing as caught:
 * it shows that once its data says so.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import type { FlyRedBagInfo } from './FlyRedBagInfo.ts';
import { showGivers } from './givers.ts';

/** A flying red bag in a list, for whoever has missed it over the map. */
export class FlyRedBagItem extends BaseItemRenderer<FlyRedBagInfo> {
  declare headCell1: HeadCell;
  declare headCell2: HeadCell;
  declare nameLab: Label;
  declare kindLab: Label;
  declare catchBtn: Button;

  override initEvent(): void {
    this.catchBtn.addEventListener(Events.TOUCH_TAP, this.__catchHandler, this);
  }

  override dataChanged(): void {
    const { data: bag } = this;
    if (!this.initFinish || !bag) return;
    showGivers(this, bag);
    // A second name is what makes it a wedding here, not the bag's `type`.
    this.kindLab.text = Language.getString(bag.name2 ? 'bags_wedding' : 'bags_celebrity');
    // With `get` at 0 the button is enabled and carries a dot; at 1 it is neither.
    this.catchBtn.enabled = !bag.get;
    this.catchBtn.label = Language.getString(bag.get ? 'bags_caught' : 'bags_catch');
    showDot(this.catchBtn, !bag.get);
  }

  private __catchHandler(): void {
    // FLY_RED_BAG is the event that the manager dispatches after taking in new offers.
    sendOnce(this, () => App.FlyRedBag.catchBag(this.data), GEvent.FLY_RED_BAG, { isQuick: true });
  }
}
