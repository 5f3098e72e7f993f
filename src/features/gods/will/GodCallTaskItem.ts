/*
 * Turns a task that a god sets into a row with progress and a claim button. The progress and the
 * taken state come from this feature's own rules, and the claim goes out as a message for the
 * call.
 */
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { registerPart } from '#engine';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { taskGoal } from '#widgets/goals/taskGoal';
import { CallOp } from '../core/calls.ts';
import { GodWillMsgProxy } from '../core/GodWillMsgProxy.ts';
import { isTaken, progressOf } from './rules.ts';

/** What a god asks for before he answers. One claim takes all that is done. */
export class GodCallTaskItem extends ClaimRow<TaskVO> {
  protected override get goal(): Goal | undefined {
    const task = this.data;
    if (!task) return undefined;
    // The template's p1 holds the call that the task belongs to, and the claim names this call
    // instead of the task.
    const call = Number(task.taskTemplate.p1);
    // Spread first, so that the fields after it win over the general ones of a task.
    return {
      ...taskGoal(task, GEvent.GODWILL_TASK_UPDATE),
      progress: progressOf(task),
      claimed: isTaken(task),
      claim: (row) =>
        void sendOnce(
          row,
          () => GodWillMsgProxy.sendGodWillCall(CallOp.CLAIM, call),
          GEvent.GOD_WILL_CALL_INFO,
          { isQuick: true },
        ),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    GodCallTaskItem: GodCallTaskItem;
  }
}

registerPart('GodCallTaskItem', GodCallTaskItem);
