/*
 * Draws a row of the dice window from its `LuckyRow` and from `App.campaign.luckyInfo`, which
 * outlives the row. A tap writes its flag into `luckyInfo` and then asks for a new drawing, so
 * `draw` decides from shared state what is shown and the row keeps nothing of its own.
 */
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';
import type { BaseItemView } from '#widgets/goods/BaseItemView';
import type { LuckyRow } from './LuckyRewardFrame.ts';

/** A prize, the player's points once he has rolled, and at last who got it. */
export class LuckyRewarcdItem extends BaseItemRenderer<LuckyRow> {
  declare item: BaseItemView;
  declare nameLab: Label;
  declare pointLab: Label;
  declare rollBtn: Button;

  override initEvent(): void {
    this.rollBtn.addEventListener(Events.TOUCH_TAP, this.roll, this);
  }

  protected override draw(data: LuckyRow): void {
    const { rewardData, vip, winners, rewardStatus } = data;
    const { luckyInfo } = App.campaign;
    // A `vip` of 0 marks the prize for everybody. The same number thus picks the flag and the
    // points here, the test of the grade and the heading below.
    const hasRolled = vip ? luckyInfo.v8Clicked : luckyInfo.v0Clicked;
    const points = vip ? luckyInfo.v8MyPoint : luckyInfo.normalMyPoint;
    const isRolling = rewardStatus === 1;
    const may = standing.vip() >= vip;
    this.item.data = rewardData ?? null;
    this.nameLab.text = vip ? Language.getString('seat_vip', vip) : Language.getString('palace_all');
    showPart(this.rollBtn, isRolling && may && !hasRolled);
    // With `vip` 8 and a player of grade 5, `may` is false: the button stays hidden and text '507'
    // names the 8. With grade 8 the text stays empty beside the button until he taps.
    if (!isRolling) this.pointLab.text = Language.getString('palace_winner', winners || '–');
    else if (hasRolled) this.pointLab.text = Language.getString('palace_points', points);
    else this.pointLab.text = may ? '' : Language.getString('507', vip);
  }

  /** The dice have fallen on the server already: a tap looks at them. */
  private roll(): void {
    const { luckyInfo } = App.campaign;
    if (this.data.vip) luckyInfo.v8Clicked = true;
    else luckyInfo.v0Clicked = true;
    this.dataChanged();
  }
}
