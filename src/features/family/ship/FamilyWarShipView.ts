/*
 * Holds two pages: one to build and raise the ship, without a gate, and the deck, which needs a
 * grade above 0. Each time the deck is shown it makes its seats anew.
 */
import { App } from '#core/App';
import { gate } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { anyRed } from '#redpoint/anyRed';
import type { BaseUI } from '#widgets/base/BaseUI';
import { PageArea } from '#widgets/base/PageArea';
import { FamilyWarShipPosView } from './FamilyWarShipPosView.ts';
import { FamilyWarShipUpgradeView } from './FamilyWarShipUpgradeView.ts';

/** The ship itself, and its deck once there is one. */
export class FamilyWarShipView extends PageArea {
  protected override readonly pages = [
    {
      view: FamilyWarShipUpgradeView,
      rule: anyRed('checkWarShipPoint'),
      events: [GEvent.FAMILY_WAR_SHIP_INFO, GEvent.GOODS_UPDATE],
    },
    {
      view: FamilyWarShipPosView,
      // A function, so the grade is read when the gates are asked for, not when the page list is
      // made.
      gates: () => [gate(() => App.family.shipInfo.grade > 0, 'familywarship3')],
    },
  ];

  /** The ship may have risen since. */
  protected override pageShown(view: BaseUI): void {
    if (view instanceof FamilyWarShipPosView) view.makeSeats();
  }
}
