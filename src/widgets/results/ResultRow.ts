import type { GoodsInfo } from '#core/data/GoodsInfo';
import { ArrayCollection, type List, Tween } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';

const PAUSE = 200;
const SLIDE = 100;
const OUTSIDE = 342;

/** A row of goods that a fight has brought. */
export class ResultRow extends BaseItemRenderer<readonly GoodsInfo[]> {
  declare goodsList: List;

  override dataChanged(): void {
    if (this.goodsList && this.data) this.goodsList.dataProvider = new ArrayCollection([...this.data]);
  }
}

/** Those of a won fight come in one after the other. */
export class SlidingResultRow extends ResultRow {
  override dataChanged(): void {
    super.dataChanged();
    const { goodsList } = this;
    if (!goodsList || !this.data) return;
    Tween.removeTweens(goodsList);
    goodsList.visible = false;
    goodsList.horizontalCenter = OUTSIDE;
    Tween.get(goodsList)
      .wait(PAUSE * this.itemIndex)
      .set({ visible: true })
      .to({ horizontalCenter: 0 }, SLIDE);
  }
}
