/*
 * Draws one reward bag with its title, up to three goods and either a claim button or a mark that
 * it was taken. A tap claims the bag the row holds at that moment.
 */
import { claimBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDue } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

/** The reward of a layer. */
export class ValentinesRewardItem extends BaseItemRenderer<FunnyBagData | undefined> {
  declare titleLab: Label;
  declare goodsView1: GoodsItemView;
  declare goodsView2: GoodsItemView;
  declare goodsView3: GoodsItemView;
  declare getBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, () => this.data && claimBag(this, this.data));
  }

  override dataChanged(): void {
    const { data, initFinish, getBtn } = this;
    // Data can arrive before the parts exist, and a row may have no data at all.
    if (!initFinish || !data) return;
    this.titleLab.text = Language.getString('valentines11', data.totalFinish);
    const goods = data.getGoods();
    for (const [place, cell] of [this.goodsView1, this.goodsView2, this.goodsView3].entries()) {
      // Cells without goods are hidden, so two goods leave the third cell out.
      showPart(cell, !!goods[place]);
      if (goods[place]) cell.data = goods[place];
    }
    const isTaken = data.status === BagStatus.DONE;
    showPart(this.getImg, isTaken);
    // The button also stays for a bag that can't be claimed yet. Only a claimable one is marked as
    // due.
    showPart(getBtn, !isTaken);
    showDue(getBtn, data.status === BagStatus.CLAIMABLE);
  }
}
