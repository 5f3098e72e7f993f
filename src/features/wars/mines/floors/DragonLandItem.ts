/*
 * Shows one floor with the family's numbers and, on a tap, dispatches DRAGON_LAND_EVENT with that
 * floor. DragonLandPopUi listens for the same event and closes itself.
 */
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { FamilyFloor } from '../protocol.ts';

/** A floor on which the family digs, and the way there. */
export class DragonLandItem extends BaseItemRenderer<FamilyFloor> {
  declare stepLabel: Label;
  declare countLabel: Label;
  declare fpLabel: Label;
  declare gotoBtn: Button;

  override initEvent(): void {
    // The floor is read at the tap, not when the listener is added, so an item that has been given
    // other data sends the new floor.
    this.gotoBtn.addEventListener(Events.TOUCH_TAP, () =>
      DispatcherManager.dispatch(GEvent.DRAGON_LAND_EVENT, 1, this.data?.floor),
    );
  }

  protected override draw({ floor, fcount, fprofit = 0 }: FamilyFloor): void {
    this.stepLabel.text = Language.getString('dragoncraft46', floor);
    this.countLabel.text = Language.getString('dragoncraft47', fcount);
    // The profit is kept in tenths: 15 is shown as 1.5.
    this.fpLabel.textFlow = Language.getFlow('dragoncraft19', fprofit / 10);
  }
}
