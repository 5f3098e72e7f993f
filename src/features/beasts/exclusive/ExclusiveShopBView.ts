/*
 * Lists the bundles on sale and follows the card updates. The rows listen to the same event and
 * redraw themselves, so this view only has to act when the set of bundles is another one.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import './ExclusiveShopBItem.ts';
import type { ExclusiveVo } from './ExclusiveVo.ts';

/** The bundles of the cards on sale, bought ones among them. */
export class ExclusiveShopBView extends BaseUI {
  declare bundleList: List;
  private readonly bundles = new ArrayCollection<ExclusiveVo>([]);

  override initView(): void {
    this.bundleList.dataProvider = this.bundles;
  }

  /** Another week sells other cards. */
  override initEvent(): void {
    this.listen(GEvent.EXCLUSIVE_INFO_UPDATE, this.initData);
  }

  override initData(): void {
    const onSale = App.exclusive.getP1ExclusiveBuy();
    const { source } = this.bundles;
    // Compares length, order and identity of the cards. A purchase changes a card in place and
    // leaves the list as it is, so the rows are not built anew.
    const isOther = onSale.length !== source.length || onSale.some((card, index) => card !== source[index]);
    if (isOther) this.bundles.replaceAll(onSale);
  }
}
