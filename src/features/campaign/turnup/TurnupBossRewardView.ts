/*
 * Displays a changing set of goods in a strip that takes no touches; the list is bound once to a
 * collection, and later calls only replace its contents.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { LayerManager } from '#core/screens/LayerManager';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** What the player has won on the boss's map, in a strip below everything else. */
export class TurnupBossRewardView extends BaseUI {
  declare goodsList: List;
  private readonly shown = new ArrayCollection<GoodsInfo>();

  constructor() {
    super('TurnupBossRewardView');
    this.horizontalCenter = 0;
    this.top = 110;
    this.touchEnabled = false;
  }

  override initView(): void {
    this.goodsList.dataProvider = this.shown;
  }

  override preData(goods: readonly GoodsInfo[] = []): void {
    this.shown.replaceAll(goods);
  }

  show(): void {
    // A strip that already has a parent stays where it is, so show can be called again.
    if (!this.parent) LayerManager.instance.uiLayer.addChildAt(this, 0);
  }
}
