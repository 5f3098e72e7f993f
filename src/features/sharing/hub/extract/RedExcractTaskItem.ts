/*
 * The row gives ClaimRow its goal afresh from the task, with the reward worded in tokens, and
 * redraws when the task event arrives.
 */
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { taskGoal } from '#widgets/goals/taskGoal';
import { TOKEN } from '../records.ts';

/** A task that fills the red bags. */
export class RedExcractTaskItem extends ClaimRow<TaskVO | undefined> {
  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.TASK_GOLDBEAN_UPDATE, this.dataChanged);
  }

  protected override get goal(): Goal | undefined {
    const { data: task } = this;
    if (!task) return undefined;
    // p1 is in the small unit that TOKEN divides, as the purse money is, so both read alike.
    const reward = Language.getString('share_task_tokens', Number(task.taskTemplate.p1) / TOKEN);
    return { ...taskGoal(task, GEvent.TASK_GOLDBEAN_UPDATE), reward };
  }
}
