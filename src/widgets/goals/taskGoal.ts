import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import type { TaskVO } from '#core/tasks/TaskVO';
import type { Goal } from './ClaimRow.ts';

/** A task as a row shows it. The event is the one that tells of changes in tasks of its kind. */
export function taskGoal(task: TaskVO, changed: string): Goal {
  const { tid, pro, isComp, taskTemplate, hasTemplate } = task;
  const { title, maxValue, p4 } = taskTemplate;
  return {
    title,
    progress: pro,
    target: maxValue,
    claimed: !!isComp,
    go: hasTemplate ? () => TaskHelp.skip(p4) : undefined,
    claim: (row) => void sendOnce(row, () => TaskMsgProxy.taskComplete(tid), changed, { isQuick: true }),
  };
}

/** The same for rewards that count as income, of which minors may earn only so much. */
export function incomeGoal(task: TaskVO, changed: string): Goal {
  const goal = taskGoal(task, changed);
  return {
    ...goal,
    claim(row) {
      App.indulge.checkIncome(() => {
        goal.claim(row);
        if (task.tid > 0) DispatcherManager.dispatch(GEvent.COMPLETE_TASK, task.tid);
      });
      // The light that flies from here comes with the tap, not with the reward.
      DispatcherManager.dispatch(GEvent.TURNUP_GET, row.x, row.y);
    },
  };
}
