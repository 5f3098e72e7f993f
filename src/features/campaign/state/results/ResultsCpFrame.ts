/*
 * Shows how the couple copy ended: first the result with its title and way home, then the level
 * reached and the rewards that follow from it. Goods that are reported later join the same
 * collection, so the list shows both together. Whenever the rows change, the group around them is
 * measured anew.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Group, type Label, type List } from '#engine';
import { ComputeFormula } from '#scene/formulas/ComputeFormula';
import { ResultFrame } from '#widgets/results/ResultFrame';
import './ResultsDetailItem.ts';
import { flyIn } from './flyIn.ts';

const REWARDS = [79, 1] as const;
/** Of the rewards: where they begin, and how far one is from the next. */
const [TOP, ROW] = [72, 86];
const { cpOutput1, cpOutput2, cpOutput3 } = ComputeFormula;

/** The end of the couple copy: the level that two have reached, and what it has brought. */
export class ResultsCpFrame extends ResultFrame {
  declare titleLab2: Label;
  declare levelLab: Label;
  declare rewardGroup: Group;
  declare rewardList: List;
  private readonly rewards = new ArrayCollection<GoodsInfo>();

  override initView(): void {
    this.result = {
      title: Language.getString('couple_copy_over'),
      won: true,
      next: App.scene.wayHome(),
    };
  }

  override initData(): void {
    const { ymgPass = 0 } = App.campaign;
    this.levelLab.text = Language.getString('results01', ymgPass);
    // Goods and formulas are matched by place, and a formula without goods is dropped. Each gets
    // the level below the one reached, but never less than 0: level 5 counts as 4, and both 1 and
    // 0 count as 0.
    const goods = TemplateManager.getPreviewGInfo(...REWARDS);
    const rewards = [cpOutput1, cpOutput2, cpOutput3].flatMap((output, index) =>
      goods[index] ? Object.assign(goods[index], { count: output(Math.max(0, ymgPass - 1)) }) : [],
    );
    this.rewardList.dataProvider = this.rewards;
    this.rewards.replaceAll(rewards);
    this.makeRoom();
    this.showTitle();
    flyIn(this.levelLab);
    flyIn(this.titleLab2, 300);
  }

  override joinGoods(goods: readonly GoodsInfo[]): boolean {
    // False tells the caller that the goods weren't taken, because the list is filled only in
    // initData.
    if (!this.initFinish) return false;
    for (const one of goods) this.rewards.addItem(one);
    this.makeRoom();
    return true;
  }

  private makeRoom(): void {
    // Three rewards need 72 + 86 * 3 = 330. The group clips, so a height that lags behind would
    // cut off the last rows.
    this.rewardGroup.height = TOP + ROW * this.rewards.length;
  }
}
