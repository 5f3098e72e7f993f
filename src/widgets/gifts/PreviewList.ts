import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { ArrayCollection, Events, type List, motion, type Scroller } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { fadeEnds } from '#widgets/base/fadeEnds';

/** So many can be taken in at once, and stand still. */
const AT_REST = 6;
/** Pixels a sixtieth of a second. */
const PACE = 0.6;

/**
 * Goods to be won, in a line: `<Part is="PreviewList" previewKey="74_1" width={400} />`, or by code with `goods`. When
 * they don't fit, the line can be dragged, and fades out at its ends; with `rolling` many pass by until a finger is on
 * them.
 */
export class PreviewList extends BaseUI {
  declare goodsScroller: Scroller;
  declare goodsList: List;
  rolling = false;
  private readonly shown = new ArrayCollection<GoodsInfo>();
  private own: readonly GoodsInfo[] = [];
  private isHeld = false;

  set previewKey(key: string) {
    this.goods = TemplateManager.getPreviewGInfoByKey(key);
  }

  set goods(goods: readonly GoodsInfo[]) {
    this.own = goods;
    this.shown.replaceAll(goods);
    if (this.initFinish) this.goodsScroller.scrollH = 0;
  }

  override initView(): void {
    this.goodsList.dataProvider = this.shown;
    fadeEnds(this.goodsScroller);
    this.goodsScroller.showsBars = !this.rolling;
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_BEGIN, () => (this.isHeld = true));
    for (const type of [Events.TOUCH_END, Events.TOUCH_CANCEL, Events.TOUCH_RELEASE_OUTSIDE])
      this.addEventListener(type, () => (this.isHeld = false));
    App.enterFrame.registeEnterFrame(this.roll, this);
  }

  override removeEvent(): void {
    App.enterFrame.unRegisteEnterFrame(this.roll, this);
  }

  /** The goods follow once more behind the last one, so that the line never ends. */
  private roll(): void {
    const { goodsScroller: scroller, own, shown } = this;
    if (
      !this.rolling ||
      own.length <= AT_REST ||
      !motion.isWanted ||
      this.isHeld ||
      !this.stage ||
      scroller.maxScrollH <= 0
    )
      return;
    if (shown.length === own.length) {
      shown.replaceAll([...own, ...own]);
      return;
    }
    const once = (scroller.maxScrollH + scroller.width) / 2;
    const next = scroller.scrollH + PACE * App.enterFrame.steps;
    scroller.scrollH = next >= once ? next - once : next;
  }
}
