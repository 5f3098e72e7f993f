/*
 * Draws a member with head, name and strength for the choice of a seat. Whether he is seated comes
 * from the ship's state, not from the member, so the row has to be drawn again after a seat
 * changes hands.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { DisplayObject, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import type { Member } from '../state/protocol.ts';

/** A member who can be given a seat. */
export class FamilyWarShipHeadItem extends BaseItemRenderer<Member> {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare capLab: Label;
  /** Says that he has a seat already. */
  declare seatedImg: DisplayObject;

  protected override draw(data: Member): void {
    const { uid, name, cap } = data;
    this.headCell.showPlayer(data);
    this.nameLab.text = name;
    this.capLab.text = Language.getString('public018', NumberUtil.goodsCount(cap));
    // includes compares strictly, so the uid must be of the same type as those in useList.
    showPart(this.seatedImg, App.family.shipInfo.useList.includes(uid));
  }
}
