/*
 * Shows a task of the return as a row to claim. `goal` takes the common parts from `incomeGoal`
 * and replaces title and goods with its own, so the order within the object matters.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { incomeGoal } from '#widgets/goals/taskGoal';

export class GoBackTaskItem extends ClaimRow<TaskVO | undefined> {
  protected override get goal(): Goal | undefined {
    // The server's news replace the record.
    const task = this.data && (App.task.gobackTaskDict[this.data.tid] ?? this.data);
    // A task without a template has neither title nor target, so the row gets no goal.
    if (!task?.hasTemplate) return undefined;
    const { title, maxValue, p3 = '' } = task.taskTemplate;
    const color = task.taskOver ? Color.B_S : Color.C_S;
    return {
      ...incomeGoal(task, GEvent.TASK_GOBACK_UPDATE),
      title: Language.getString('turnup012', title, color, task.pro, maxValue),
      goods: TemplateManager.getPreviewGInfoByKey(String(p3)),
    };
  }

  /** The title has the numbers already. */
  override dataChanged(): void {
    // The base class draws first and may fill `proLab`; emptied any earlier, it could be filled
    // again.
    super.dataChanged();
    if (this.initFinish) this.proLab.text = '';
  }
}
