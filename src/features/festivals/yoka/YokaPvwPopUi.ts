import { App } from '#core/App';
import { PopUI } from '#widgets/base/PopUI';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { willow, wishesOf, wishGoods } from './activities.ts';

/** What can be wished for, and what else hangs on the willow. */
export class YokaPvwPopUi extends PopUI {
  declare wishList: PreviewList;

  override initData(): void {
    const record = App.funny.yokaList[willow.type];
    this.wishList.goods = record ? wishesOf(record).map((tid) => wishGoods(record, tid)) : [];
  }
}
