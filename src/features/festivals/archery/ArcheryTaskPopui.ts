/*
 * Lists the tasks that bring arrows. The order is set when the popup opens, while each row redraws
 * itself on task news. Going to a task closes this popup and the range behind it through
 * `SKIP_TO_CLOSE`.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { taskGoal } from '#widgets/goals/taskGoal';

/** What brings arrows. */
export class ArcheryTaskPopui extends PopUI {
  declare itemList: List;

  override initEvent(): void {
    this.listen(GEvent.SKIP_TO_CLOSE, this.dispose);
  }

  override initData(): void {
    this.itemList.itemRenderer = ArcheryTaskItem;
    const tasks = Object.values(App.task.archeryTaskDict).filter((task) => !!task);
    this.itemList.dataProvider = new ArrayCollection(tasks.sort(App.task.taskCompareFun7));
  }
}

class ArcheryTaskItem extends ClaimRow<TaskVO | undefined> {
  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.TASK_ARCHERY_UPDATE, this.dataChanged);
  }

  protected override get goal(): Goal | undefined {
    // The list keeps the tasks from the time of opening, so the current one is looked up by its
    // id; the old one serves if it is missing there.
    const task = this.data && (App.task.archeryTaskDict[this.data.tid] ?? this.data);
    if (!task) return undefined;
    const reward = Language.getString('archer2', task.taskTemplate.p1 ?? 0);
    const goal = taskGoal(task, GEvent.TASK_ARCHERY_UPDATE);
    // Goes to the task first and then closes, so that the way there is started before the row is
    // gone.
    const go = () => {
      goal.go?.();
      DispatcherManager.dispatch(GEvent.SKIP_TO_CLOSE);
    };
    // A goal without a way to go keeps none.
    return { ...goal, reward, go: goal.go && go };
  }
}
