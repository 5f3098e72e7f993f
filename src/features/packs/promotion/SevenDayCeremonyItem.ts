/*
 * Draws one day of the ceremony. Its data is no more than a day number; gift and status are read
 * from the shared record whenever the data changes, so the list has to hand out its data anew for
 * a changed status to appear.
 */
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { StringUtil } from '#core/text/StringUtil';
import type { DisplayObject, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

export interface CeremonyDay {
  /** From 1 on. */
  index: number;
}

/** A day of the ceremony, and its gift. */
export class SevenDayCeremonyItem extends BaseItemRenderer<CeremonyDay | undefined> {
  declare goodsItem: GoodsItemView;
  declare timeTxt: Label;
  declare getImg: DisplayObject;
  declare todayImg: DisplayObject;

  override initView(): void {
    this.goodsItem.showEffect = this.goodsItem.showQuality = false;
  }

  override dataChanged(): void {
    const { data, initFinish } = this;
    // Days count from 1 and bags from 0, so day 3 reads bag 2. Without data, record or bag the
    // cell is left as it is.
    const bag = data && App.funny.sevenDayCeremonyVo?.bagList[data.index - 1];
    if (!initFinish || !bag) return;
    this.goodsItem.data = bag.getGoods()[0];
    this.timeTxt.text = Language.getString('landingseven001', StringUtil.getNumString(data.index));
    showPart(this.getImg, bag.status === BagStatus.DONE);
    showPart(this.todayImg, bag.status === BagStatus.CLAIMABLE);
  }
}
