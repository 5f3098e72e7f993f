/*
 * Draws a seat of the sword tower's team, taken or vacant. The window that owns the team passes in
 * the member and what the button does, so the seat keeps no state of the team itself.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import type { SwordGuest } from '../state/records/SwordRaidsInfo.ts';

export interface SwordSeat {
  member?: Omit<SwordGuest, 'type'>;
  /** Invites somebody, or somebody else; the player's own seat has none. */
  invite?: () => void;
}

/** A seat of the team for the sword tower. */
export class SwordRaidsTeamItem extends BaseItemRenderer<SwordSeat> {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare familyLab: Label;
  declare powerLab: Label;
  declare inviteBtn: Button;

  override initEvent(): void {
    // The data is looked up at the tap, so the button follows whatever seat the renderer shows by
    // then.
    this.inviteBtn.addEventListener(Events.TOUCH_TAP, () => this.data?.invite?.());
  }

  protected override draw({ member, invite }: SwordSeat): void {
    if (member) {
      const { head = 1, hfrm = 1, sex = 1, uid } = member;
      // Ids may come as numbers or as strings, so they are compared as strings. The player's own
      // head comes from his current state, since his seat is filled without one.
      const isOwn = String(uid) === String(App.playerVo.uid);
      this.headCell.setData(isOwn ? App.playerVo.currentHead : Number(head), 0, hfrm, 0, sex);
    } else this.headCell.clear();
    const family = member?.familyname || Language.getString('public030');
    this.nameLab.text = member?.name ?? Language.getString('seat_vacant');
    this.familyLab.text = member ? Language.getString('sword23', family) : '';
    this.powerLab.text = member
      ? Language.getString('public018', NumberUtil.goodsCount(member.cap ?? 0))
      : '';
    showPart(this.inviteBtn, !!invite);
    // A taken seat offers a change, a vacant one an invitation.
    this.inviteBtn.label = Language.getString(member ? 'sword25' : 'sword24');
  }
}
