/*
 * Shows a video task as a row to claim. `goal` starts from the shared `taskGoal` and puts its own
 * title, goods and claim over it, and the row is drawn again on each `TASK_HOLIDAY_UPDATE`.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { taskGoal } from '#widgets/goals/taskGoal';
import { REWARDS } from './activity.ts';

/** A task of the video event. */
export class ShareVideoTaskItem extends ClaimRow<TaskVO | undefined> {
  /**
   * True for a task that is done but not claimed; a row without data gives false.
   */
  override get canUpgrade(): boolean {
    return !!this.data?.taskOver && !this.data.isComp;
  }

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.TASK_HOLIDAY_UPDATE, this.dataChanged);
  }

  protected override get goal(): Goal | undefined {
    const { data: task } = this;
    if (!task) return undefined;
    const goal = taskGoal(task, GEvent.TASK_HOLIDAY_UPDATE);
    const { title, maxValue } = task.taskTemplate;
    const color = task.taskOver ? Color.B_S : Color.C_S;
    return {
      ...goal,
      title: Language.getString('turnup012', title, color, task.pro, maxValue),
      goods: TemplateManager.getPreviewGInfo(REWARDS, task.tid),
      // Calls the shared claim first, then shows the tip without waiting for an answer.
      claim: (row) => {
        goal.claim(row);
        msgTip(Language.getString('magic_practice39'));
      },
    };
  }

  /** The title has the numbers already. */
  override dataChanged(): void {
    super.dataChanged();
    // Has to follow the call to `super`, so that the empty text is the one that stays.
    if (this.initFinish) this.proLab.text = '';
  }
}
