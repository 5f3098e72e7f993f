/*
 * Lets RankRow draw the place first, then fills in head and VIP grade, which for a vacant place
 * fall back to head 0 and a hidden label.
 */
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import type { HeadCell } from '../base/HeadCell.ts';
import { showPart } from '../dialogs/showPart.ts';
import { RankRow } from './RankRow.ts';

/** A place, with the head and the VIP grade of whoever holds it. */
export class HeadRankRow extends RankRow {
  declare headCell: HeadCell;
  declare vipLab: Label;
  /**
   * Replaces the 330 of a row without goods or box: from 132 the name ends by 282, leaving room
   * for the value.
   */
  protected override readonly nameRoom: number = 150;

  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    const { head, hfrm, sex, vip = 0 } = this.data.player ?? {};
    this.headCell.setData(Number(head) || 0, 0, hfrm, 0, sex);
    this.vipLab.text = vip > 0 ? Language.getString('seat_vip', vip) : '';
    showPart(this.vipLab, vip > 0);
  }
}
