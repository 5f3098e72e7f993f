/*
 * Draws one seat, joining its fixed description with the sailor found under its key in the ship's
 * state. As the data holds no sailor, the seat must be given its data again to show a change.
 */
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { Events, type Image, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { SeatKind, type ShipSeat } from './rules.ts';

/** A seat on the deck, and who has it. A tap chooses somebody. */
export class FamilyWarShipPosItem extends BaseItemRenderer<ShipSeat> {
  declare headCell: HeadCell;
  declare kindImg: Image;
  declare nameLab: Label;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popupByName(UIConst.BATTLESHIP, 'FamilyWarShipSeatPop', this.data),
    );
  }

  protected override draw({ key, kind }: ShipSeat): void {
    const sailor = App.family.shipInfo.playList[key];
    // Any kind other than SHIELD looks like a battle seat.
    this.skinState = kind === SeatKind.SHIELD ? 'shield' : 'battle';
    // An empty seat must be cleared, or the head of the last sailor could remain.
    if (sailor) this.headCell.showPlayer(sailor);
    else this.headCell.clear();
    this.nameLab.text = sailor?.name ?? Language.getString('seats_free');
  }
}
