/*
 * A caught box in the drawer, with the time until it opens. A countdown leads to a redraw that
 * shows it as ready, and a tap opens the popup with the bag and its opening second.
 */
import { goodsOf } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { Events } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { ArcheryPopui } from './ArcheryPopui.ts';
import { isReady, WAIT } from './activities.ts';

/** A box that was caught, and how long it stays shut. */
export class ArcheryRewardItem extends BaseItemRenderer<{ bag: number; time: number } | null> {
  declare item: GoodsItemView;
  declare timeLab: TimeLabel;

  override initEvent(): void {
    // The icon takes no touches itself, so that the tap reaches the row.
    this.item.touchEnabled = this.item.touchChildren = false;
    this.addEventListener(Events.TOUCH_TAP, () => {
      // `time` is when the box was caught; the popup wants the second at which it opens, hence
      // `WAIT` on top.
      if (this.data) App.ui.popup(null, ArcheryPopui, null, this.data.bag, this.data.time + WAIT);
    });
  }

  protected override draw(data: { bag: number; time: number }): void {
    this.item.data = goodsOf(StaticData.TIPS_GOODS_300255001, 1);
    const { time } = data;
    if (isReady(time)) {
      // The row may still be counting for an earlier state, and that countdown would write over
      // the text.
      this.timeLab.halt();
      this.timeLab.text = Language.getString('archery_ready');
    } else this.timeLab.countTo(time + WAIT, { onEnd: () => this.dataChanged() });
  }
}
