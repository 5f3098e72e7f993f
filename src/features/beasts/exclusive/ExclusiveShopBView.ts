import { App } from '#core/App';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import './ExclusiveShopBItem.ts';
import type { ExclusiveVo } from './ExclusiveVo.ts';

/** The bundles of the cards on sale. Bought ones stay. */
export class ExclusiveShopBView extends BaseUI {
  declare bundleList: List;

  override initView(): void {
    this.bundleList.dataProvider = new ArrayCollection<ExclusiveVo>(App.exclusive.getP1ExclusiveBuy());
  }
}
