import { sendOnce } from '#core/net/sendOnce';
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
    claim: (row) => void sendOnce(row, () => TaskMsgProxy.taskComplete(tid), changed),
  };
}
