/*
 * Lists the floors and, for the selected one, the goods that App.shifang.getReward gives.
 */
import { App } from '#core/App';
import { ArrayCollection, Events, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { FLOORS } from './activities.ts';

/** What lies behind the doors of each floor. */
export class ShiFangPrePop extends PopUI {
  declare levelList: List;
  declare goodsList: List;

  override initEvent(): void {
    this.levelList.addEventListener(Events.CHANGE, this.showPool, this);
  }

  override initData(): void {
    this.levelList.dataProvider = new ArrayCollection(
      Array.from({ length: FLOORS }, (_, index) => index + 1),
    );
    this.levelList.selectedIndex = 0;
    // Called directly, so the first pool doesn't depend on a CHANGE event for an index set in
    // code.
    this.showPool();
  }

  private showPool(): void {
    const pool = App.shifang.getReward(this.levelList.selectedIndex + 1);
    // An empty pool leaves the former goods in place.
    if (pool?.length) this.goodsList.dataProvider = new ArrayCollection([...pool]);
  }
}
