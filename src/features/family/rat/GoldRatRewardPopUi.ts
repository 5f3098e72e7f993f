/*
 * Fills a popup with a title and one row per damage threshold, taken from damageRewards when the
 * popup sets up its data, so the rows follow the configured order.
 */
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { damageRewards, type GoldRatVo } from './damageRewards.ts';

/** What the damage of a day brings, step by step. */
export class GoldRatRewardPopUi extends PopUI {
  declare titleLab: Label;
  declare rewardList: List;

  override initView(): void {
    this.titleLab.text = Language.getString('goldRat5');
  }

  override initData(): void {
    this.rewardList.dataProvider = new ArrayCollection<GoldRatVo>(damageRewards());
  }
}
