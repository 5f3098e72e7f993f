/*
 * Tells the player that the number has won, and shows it with the goods of the great bag.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Label, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { Lot, lottery } from './activities.ts';

/** The player's number has won. */
export class LotteryResultPopUI extends PopUI {
  declare txt_desc: Label;
  declare txt_num: Label;
  declare list_reward: PreviewList;

  /**
   * The default stands in only for undefined; null goes on to the return below, with just the
   * description set. A missing p4 is shown as number 0.
   */
  protected override draw(record = App.funny.getFunnyDataByType(lottery.type)): void {
    this.txt_desc.textFlow = parseMarkup(Language.getString('LotteryResultPopUI_1'));
    if (!record) return;
    this.txt_num.text = NumberUtil.formatLotteryNum(Number(record.actData.p4) || 0);
    const great = record.bagList.find(({ conditionList: [first] }) => first.value === Lot.GREAT);
    if (great) this.list_reward.goods = great.getGoods();
  }
}
