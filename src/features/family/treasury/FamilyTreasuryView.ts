/*
 * Shows the family's funds, the member's own contribution and today's family tasks, with a button
 * to the shop. Both halves are filled once at the start and then follow their own events: task
 * news sorts the list anew, news of the family or the member redraws the amounts.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import './parts.ts';

/** The stall that takes contribution, by its tab in the shop. */
const STALL = 5;

/** What the family owns together, and what members do for it today. */
export class FamilyTreasuryView extends BaseUI {
  declare offerLab: Label;
  declare shopBtn: Button;
  declare taskList: List;
  private readonly tasks = new ArrayCollection<TaskVO>([]);

  override initView(): void {
    // The list stays bound to this one collection; `updateTasks` changes what is in it.
    this.taskList.dataProvider = this.tasks;
  }

  override initEvent(): void {
    this.shopBtn.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openShopFrame(STALL), this);
    this.listen(GEvent.TASK_FAMILY_UPDATE, this.updateTasks);
    // Two events, because the funds come from the family's record and the contribution from the
    // member's.
    this.listen([GEvent.FAMILY_INFO_UPDATE, GEvent.FAMILYLAR_INFO_UPDATE], this.updateFunds);
  }

  override initData(): void {
    this.updateFunds();
    this.updateTasks();
  }

  private updateFunds(): void {
    const { info, larInfo } = App.family;
    setScene(this, {
      name: Language.getString('family_funds'),
      value: NumberUtil.goodsCount(info.funds),
      relic: 'strongbox',
    });
    this.offerLab.text = Language.getString('family_contribution', NumberUtil.goodsCount(larInfo.offer));
  }

  /** What can be claimed comes first, and what is claimed last. */
  private updateTasks(): void {
    // 0 for a task that can be claimed, 1 for one still under way, 2 for a claimed one. `isComp`
    // is asked first, so a claimed task goes last even if `taskOver` is set too.
    const order = ({ isComp, taskOver }: TaskVO) => (isComp ? 2 : taskOver ? 0 : 1);
    const tasks = App.task.familyTaskList.filter(({ hasTemplate }) => hasTemplate);
    this.tasks.replaceAll([...tasks].sort((a, b) => order(a) - order(b) || a.tid - b.tid));
  }
}
