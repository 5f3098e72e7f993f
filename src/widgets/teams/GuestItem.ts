/*
 * Draws one row for a guest: head, name, power with an optional note, and either an invite button
 * or a label saying that the invitation is out. A tap calls the entry's own `invite`, then marks
 * the entry itself and calls `dataChanged`, so the mark lives in the data and not in the row.
 */
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import type { HeadCell } from '../base/HeadCell.ts';
import { showPart } from '../dialogs/showPart.ts';
import type { SeatPlayer } from './PlayerSeat.ts';

export interface Guest {
  player: SeatPlayer;
  /** Invites him. Answers false when that wasn't possible. */
  invite: () => unknown;
  /** Beside his power. */
  note?: string;
  isInvited?: boolean;
}

/** Somebody who can be invited into a team. */
export class GuestItem extends BaseItemRenderer<Guest> {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare noteLab: Label;
  declare inviteBtn: Button;
  declare invitedLab: Label;

  override initEvent(): void {
    this.inviteBtn.addEventListener(Events.TOUCH_TAP, this.invite, this);
  }

  protected override draw({ player, note, isInvited = false }: Guest): void {
    // `||` turns a head of 0, or one that is no number, into 1, while `??` keeps an `hfrm` or
    // `sex` of 0.
    this.headCell.setData(Number(player.head) || 1, 0, player.hfrm ?? 1, 0, player.sex ?? 1);
    this.nameLab.text = player.name;
    const power = Language.getString('public018', NumberUtil.goodsCount(player.cap ?? 0));
    this.noteLab.text = note ? `${power}  ${note}` : power;
    showPart(this.inviteBtn, !isInvited);
    showPart(this.invitedLab, isInvited);
  }

  private invite(): void {
    const { data } = this;
    // Only a strict false counts as a refusal: an `invite` that returns undefined still marks the
    // guest.
    if (!data || data.invite() === false) return;
    data.isInvited = true;
    // `invite` has run by now and may have led to this row being disposed.
    if (!this.disposed) this.dataChanged();
  }
}
