/*
 * Turns a task into the goal that its row shows: taskGoal lays the base, and the points and the
 * claim are set on top of it.
 */
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { taskGoal } from '#widgets/goals/taskGoal';

/** A task of the holiday, and the points that it brings. */
export class HolidayItem extends ClaimRow<TaskVO | undefined> {
  protected override get goal(): Goal | undefined {
    const { data: task } = this;
    if (!task) return undefined;
    const { type, p3 = '' } = task.taskTemplate;
    // The points are the second field of the first entry. Without an entry the defaults leave an
    // empty string, and no reward text is made.
    const [[, points = ''] = []] = parseNotation(TemplateManager.getPreviewByKey(p3), 'fields');
    const hand = () => TaskMsgProxy.holidyTaskComplete(type);
    return {
      ...taskGoal(task, GEvent.TASK_HOLIDAY_UPDATE),
      reward: points && Language.getString('holiday_gain', points),
      claim: (row) => {
        // The tip comes only if sendOnce reports that the request went out.
        if (sendOnce(row, hand, GEvent.TASK_HOLIDAY_UPDATE, { isQuick: true }))
          msgTip(Language.getString('magic_practice39'));
      },
    };
  }
}
