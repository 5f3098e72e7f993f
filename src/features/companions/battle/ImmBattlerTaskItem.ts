/*
 * Shows one task of a partner's study as a row whose goal comes from the shared task helper, with
 * the claim replaced by an activation.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { registerPart } from '#engine';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { taskGoal } from '#widgets/goals/taskGoal';
import { ImmortalMsgProxy } from '../core/ImmortalMsgProxy.ts';
import { StudyOp } from '../core/requests.ts';

/** A task of a partner's study. Once it is done, the player activates it. */
export class ImmBattlerTaskItem extends ClaimRow<TaskVO> {
  protected override get goal(): Goal | undefined {
    if (!this.data) return undefined;
    // One key serves both ways: it looks up whether the task is active, and it names the task in
    // the request.
    const key = Number(this.data.taskTemplate.p2);
    // A key without an entry gives undefined, and undefined > 0 is false, so such a task counts as
    // not yet claimed.
    const isActive = App.imm.immBattleInfo.battleHimeActiveInfo[key] > 0;
    return {
      ...taskGoal(this.data, GEvent.TASK_IMM_BATTLE_UPDATE),
      claimed: isActive,
      reward: isActive ? Language.getString('bonds_held') : '',
      claim: (row) =>
        void sendOnce(
          row,
          () => ImmortalMsgProxy.sendBattleHime(StudyOp.TASK, key),
          GEvent.IMMORTAL_BATTLE_INFO,
          { isQuick: true },
        ),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ImmBattlerTaskItem: ImmBattlerTaskItem;
  }
}

registerPart('ImmBattlerTaskItem', ImmBattlerTaskItem);
