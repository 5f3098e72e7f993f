import type { GoodsInfo } from '#core/data/GoodsInfo';
import { ArrayCollection, type List, Tween } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';

const PAUSE = 200;
const SLIDE = 100;
const OUTSIDE = 342;

/** A row of goods that a fight has brought. The rows come in one after the other. */
export class ResultRow extends BaseItemRenderer<readonly GoodsInfo[]> {
  declare goodsList: List;

  override dataChanged(): void {
    if (!this.goodsList || !this.data) return;
    const { goodsList } = this;
    goodsList.dataProvider = new ArrayCollection([...this.data]);
    Tween.removeTweens(goodsList);
    const place = goodsList.horizontalCenter ?? 0;
    goodsList.visible = false;
    goodsList.horizontalCenter = OUTSIDE;
    Tween.get(goodsList)
      .wait(PAUSE * this.itemIndex)
      .set({ visible: true })
      .to({ horizontalCenter: place }, SLIDE);
  }
}
