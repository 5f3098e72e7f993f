/*
 * A popup around one `PreviewList`: `show` hands the goods to the list first and then opens, and
 * the event `SKIP_TO_CLOSE` closes it again.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GEvent } from '#core/tables/GEvent';
import { PopUI } from '#widgets/base/PopUI';
import type { PreviewList } from './PreviewList.ts';

/** Shows what there is to win: `GObj.create(GoodsBox).show(goods)`. */
export class GoodsBox extends PopUI {
  declare previewList: PreviewList;

  override initEvent(): void {
    this.listen(GEvent.SKIP_TO_CLOSE, this.__closeHandler);
  }

  override show(goods: readonly GoodsInfo[] = []): void {
    this.previewList.goods = goods;
    super.show();
  }
}
