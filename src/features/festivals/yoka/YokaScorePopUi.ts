/*
 * Lists the rewards for draws and tells how many draws the first unmet one still takes. `initData`
 * does both, and runs again whenever one of the two updates comes in.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** The rewards for draws, and how many the next one still takes. */
export class YokaScorePopUi extends PopUI {
  declare descLab: Label;
  declare itemList: List;
  private readonly steps = new ArrayCollection<FunnyBagData>();

  override initView(): void {
    this.itemList.dataProvider = this.steps;
  }

  override initEvent(): void {
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.initData);
  }

  override initData(): void {
    const steps = App.funny.yokaScoreVo?.bagList ?? [];
    const next = steps.find(({ status }) => status === BagStatus.UNMET);
    // With 30 asked for and 12 done, 18 are left. Once no step is unmet, or while there is no
    // record, it says 0.
    const left = next ? (next.conditionList[0]?.p1 ?? 0) - next.haveFinish : 0;
    this.descLab.text = Language.getString('yoka5', left);
    this.steps.replaceAll(steps);
  }
}
