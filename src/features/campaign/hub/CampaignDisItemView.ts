/*
 * Draws one limited drop: the span of time as text, and below it the goods of those bags that
 * `bagsAt` picks for the place in `value`. A drop without such bags leaves a warning and doesn't
 * touch the list.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { DateUtil } from '#core/text/DateUtil';
import { zup } from '#core/zup';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { bagsAt } from './activity.ts';

interface Drop {
  /**
   * Both ends are in seconds, as `formatDateBySec` takes them.
   */
  startTime: number;
  endTime: number;
  bagList: FunnyBagData[];
  /** The place that it is shown for. */
  value: number;
}

/** When something drops for a limited time, and what. */
export class CampaignDisItemView extends BaseItemRenderer<Drop> {
  declare timeLab: Label;
  declare goodsList: List;

  protected override draw({ startTime, endTime, bagList, value }: Drop): void {
    const time = (second: number) => DateUtil.formatDateBySec(second, true);
    this.timeLab.text = `${time(startTime)} – ${time(endTime)}`;
    const bags = bagsAt(value, bagList);
    if (bags.length) this.goodsList.dataProvider = new ArrayCollection(bags.flatMap((bag) => bag.getGoods()));
    else zup.warn('限时掉落中控数据中无符合当前场景的数据');
  }
}
