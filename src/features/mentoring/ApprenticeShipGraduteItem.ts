/*
 * Draws the row of one graduate and, on a tap, opens the graduation box for that pupil's userid.
 * The row keeps no state of its own: the dot is lit on each draw.
 */
import { GObj } from '#core/GObj';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import type { Member } from './ApprenticeVo.ts';
import { Box } from './protocol.ts';

/** Progress and goal of a box that can always be claimed. */
const REACHED = 2;

/** A pupil who has set out, with the mentor's reward. */
export class ApprenticeShipGraduteItem extends BaseItemRenderer<Member> {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare vipLab: Label;
  declare boxBtn: Button;

  override initEvent(): void {
    this.boxBtn.addEventListener(Events.TOUCH_TAP, this.__boxHandler, this);
  }

  protected override draw(data: Member): void {
    const { name = '', vip = 0 } = data;
    this.headCell.showPlayer(data);
    this.nameLab.text = name;
    // A vip of 0, or none at all, leaves the label empty instead of naming grade 0.
    this.vipLab.text = vip ? Language.getString('seat_vip', vip) : '';
    showDot(this.boxBtn, true);
  }

  private __boxHandler(): void {
    // Progress and goal are both 2, so the box opens as reached. The userid goes along because the
    // box type alone does not tell which pupil the reward is for.
    GObj.create(BoxFrame).show(Box.GRADUATION, REACHED, REACHED, null, this.data.userid);
  }
}
