import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { ArrayCollection, type Button, Events, type Label, type List, motion } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import { PopUI } from '../base/PopUI.ts';
import type { GoodsItemView } from '../goods/GoodsItemView.ts';

/** Milliseconds between two prizes, and all of them at most. */
const STEP = 90;
const LONGEST = 1200;

/**
 * What a draw has brought, in the order in which it was won:
 *
 *     const result = GObj.create(TreasureResultFrame);
 *     result.preData(goods);
 *     App.ui.pop(UIConst.FUNNY, 'TreasureResultFrame', result);
 */
export class TreasureResultFrame extends PopUI {
  declare goodsList: List;
  declare okBtn: Button;
  private readonly goods = new ArrayCollection<GoodsInfo>();

  protected override draw(goods: readonly GoodsInfo[] = []): void {
    this.goods.replaceAll(goods);
  }

  override initView(): void {
    this.goodsList.dataProvider = this.goods;
  }

  override initEvent(): void {
    this.okBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
  }
}

/** One of them, with its name. */
export class WonItem extends BaseItemRenderer<GoodsInfo | null> {
  declare item: GoodsItemView;
  declare nameLab: Label;

  override dataChanged(): void {
    const { data, item, nameLab } = this;
    if (!this.initFinish || !data) return;
    item.data = data;
    nameLab.text = data.name;
    nameLab.textColor = GoodsQuality.getColorDropByQuality(data.quality - 1);
    const delay = Math.min(this.itemIndex * STEP, LONGEST);
    motion.come(this, { scale: 0.5, alpha: 0 }, { ms: 220, delay });
  }
}
