import type { GoodsInfo } from '#core/data/GoodsInfo';
import { type DisplayObject, Events } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { BaseItemView } from '#widgets/goods/BaseItemView';

/** A reward to choose, or a place for one. */
export interface Candidate {
  goods: GoodsInfo | null;
  /** On a free place: something that may stand there. */
  offer?: GoodsInfo;
  /** It stands on a place. */
  use: boolean;
  isLocked?: boolean;
  tap?: () => void;
}

export class OptionalBuySelectItem extends BaseItemRenderer<Candidate | null> {
  declare item: BaseItemView;
  declare useImg: DisplayObject;
  declare plusImg: DisplayObject;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => this.data?.tap?.());
  }

  protected override draw(data: Candidate): void {
    const { goods, offer = null, use, isLocked = false } = data;
    this.item.data = goods ?? offer;
    this.item.showLock = isLocked;
    this.item.alpha = use || !goods ? 0.5 : 1;
    this.useImg.visible = use;
    this.plusImg.visible = !goods;
  }
}
