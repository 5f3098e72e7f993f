import { App } from '#core/App';
import { PopUI } from '#widgets/base/PopUI';
import type { PreviewList } from '#widgets/gifts/PreviewList';

/** What there is to win, and what luck brings more often. */
export class GodLuckPreviewPopUi extends PopUI {
  declare group1: PreviewList;

  override initData(): void {
    this.group1.goods = (App.funny.godLuckHighVo?.bagList ?? []).flatMap((bag) => bag.getGoods()[0] ?? []);
  }
}
