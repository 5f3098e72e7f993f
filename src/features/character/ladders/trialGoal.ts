/*
 * Makes the goal that a trial's row shows from the common task goal, with the points as its reward
 * and a claim of its own.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import type { Goal } from '#widgets/goals/ClaimRow';
import { taskGoal } from '#widgets/goals/taskGoal';

/** A task of the realm with the cultivation points that it brings. */
export function trialGoal(task: TaskVO): Goal {
  const goal = taskGoal(task, GEvent.TASK_TURNUP_UPDATE);
  return {
    ...goal,
    reward: Language.getString('realm_points', task.taskTemplate.p2 ?? 0),
    // The common claim runs inside the income check, and the event then passes on the row's
    // position.
    claim: (row) =>
      App.indulge.checkIncome(() => {
        goal.claim(row);
        DispatcherManager.dispatch(GEvent.TURNUP_GET, row.x, row.y);
      }),
  };
}
