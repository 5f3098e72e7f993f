/*
 * Lists the bean tasks that this player can do or has done, and draws each as a row with its
 * reward. The view fills the list once, in `initData`; from then on each row listens for
 * `TASK_GOLDBEAN_UPDATE` itself. The sharing tab uses the same rows.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Deed } from '#core/tasks/deeds';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { taskGoal } from '#widgets/goals/taskGoal';
import { beansFor } from './activities.ts';
import { beansTime } from './beansTime.ts';

/** Where the platform can't share, nobody is asked to. */
const canBeDone = ({ taskTemplate, taskOver }: TaskVO): boolean =>
  taskOver || taskTemplate.type !== Deed.SHARE || App.share.canShare;

/** What brings beans today. */
export class GoldBeanTaskView extends BaseUI {
  declare taskList: List;
  readonly isShort = true;

  override initData(): void {
    setScene(this, { name: Language.getString('bean_tasks_name'), relic: 'icons/coffee-beans.png' });
    beansTime(this, App.funny.goldBeanLucky?.endTime);
    // The row class stands further down in this module. That works because this line runs only
    // after the whole module has loaded; in a static field it would fail.
    this.taskList.itemRenderer = GoldBeanTaskItem;
    // A finished sharing task stays in the list even where sharing is impossible, so that its
    // beans can still be claimed.
    const tasks = Object.values(App.task.goldBeanTaskDict).filter(canBeDone).sort(App.task.taskCompareFun8);
    this.taskList.dataProvider = new ArrayCollection(tasks);
  }
}

/** One of these tasks. */
export class GoldBeanTaskItem extends ClaimRow<TaskVO | undefined> {
  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.TASK_GOLDBEAN_UPDATE, this.dataChanged);
  }

  protected override get goal(): Goal | undefined {
    const { data: task } = this;
    // A row without a task has no goal.
    if (!task) return undefined;
    const reward = Language.getString('bean_reward', beansFor(task.taskTemplate.p1));
    // `reward` comes after the spread, so it replaces one that `taskGoal` may bring. A `p1` of 200
    // reads as 2 beans.
    return { ...taskGoal(task, GEvent.TASK_GOLDBEAN_UPDATE), reward };
  }
}
