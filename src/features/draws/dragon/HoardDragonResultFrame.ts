import type { GoodsInfo } from '#core/data/GoodsInfo';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** What the dragon has left. */
export class HoardDragonResultFrame extends PopUI {
  declare goodsList: List;
  declare okBtn: Button;
  private readonly goods = new ArrayCollection<GoodsInfo>();

  protected override draw(goods?: unknown): void {
    this.goods.replaceAll((goods as readonly GoodsInfo[] | undefined) ?? []);
  }

  override initView(): void {
    this.goodsList.dataProvider = this.goods;
  }

  override initEvent(): void {
    this.okBtn.addEventListener(Events.TOUCH_TAP, this.dispose, this);
  }
}
