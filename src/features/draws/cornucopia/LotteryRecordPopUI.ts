import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { PopUI } from '#widgets/base/PopUI';
import { lottery } from './activities.ts';
import type { LotteryRecords, Winner } from './CornucopiaMsgProxy.ts';

const numberOf = ({ score }: Winner) =>
  Language.getString('LotteryRecordPopUI_4', NumberUtil.formatLotteryNum(score));

/** Whose numbers have won: the luckiest one above. */
export class LotteryRecordPopUI extends PopUI {
  declare headItem: HeadCell;
  declare txt_name1: Label;
  declare txt_num1: Label;
  declare list_record: List;
  private readonly winners = new ArrayCollection<Winner>();

  override initView(): void {
    this.list_record.dataProvider = this.winners;
  }

  override initEvent(): void {
    this.listen(GEvent.LOTTERY_RECORD, this.showWinners);
  }

  override initData(): void {
    this.txt_name1.text = Language.getString('thestars4');
    this.txt_num1.text = '';
    const [first] = App.funny.getFunnyDataByType(lottery.type)?.bagList ?? [];
    // The id of the first bag names the lottery in the request. Without a record nothing is asked,
    // and the texts set above stay.
    if (first) FunnyMsgProxy.sendLotteryRecord(first.id);
  }

  private showWinners({ oneList: [best] = [], twoList = [] }: LotteryRecords): void {
    // Without a best winner the answer changes nothing, not even the list.
    if (!best) return;
    const { head, hfrm = 1, sex = 1, name } = best;
    // The head may come as number or text: '12' becomes 12, while a missing one gives NaN and so
    // 0.
    this.headItem.setData(Number.parseInt(String(head), 10) || 0, 1, hfrm, 1, sex);
    this.txt_name1.text = name;
    this.txt_num1.text = numberOf(best);
    this.winners.replaceAll(twoList);
  }
}

/** One of them. */
export class LotteryRecordItem extends BaseItemRenderer<Winner | null> {
  declare txt_name: Label;
  declare txt_num: Label;

  protected override draw(data: Winner): void {
    this.txt_name.text = data.name;
    this.txt_num.text = numberOf(data);
  }
}
