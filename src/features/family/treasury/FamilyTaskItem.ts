/*
 * A row for one family task. It builds on the goal that `incomeGoal` makes and words the reward as
 * contribution, worked out by `worthTo` from the family's grade and the task's `p1`.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { incomeGoal } from '#widgets/goals/taskGoal';
import { worthTo } from '../state/rules.ts';

/** Something to do for the family today. */
export class FamilyTaskItem extends ClaimRow<TaskVO> {
  protected override get goal(): Goal | undefined {
    if (!this.data) return undefined;
    const { taskTemplate } = this.data;
    const reward = Language.getString(
      'family_task_worth',
      worthTo(App.family.info.grade, Number(taskTemplate.p1 ?? 0)),
    );
    // `reward` stands after the spread, so it replaces any that the goal brings.
    return { ...incomeGoal(this.data, GEvent.TASK_FAMILY_UPDATE), reward };
  }
}
