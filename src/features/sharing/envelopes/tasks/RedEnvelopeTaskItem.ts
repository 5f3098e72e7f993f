/*
 * Shows one task as a row with its goal and its reward, and lets the player claim the envelopes.
 * Claiming also takes a VIP grade: whoever is below it reads so in the reward and is led to the
 * VIP window instead.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { Alert } from '#widgets/dialogs/Alert';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { taskGoal } from '#widgets/goals/taskGoal';
import { limitVipGrade } from './activity.ts';

export const mayClaimEnvelopes = (): boolean => App.vip.vipInfo.vipGrade >= limitVipGrade;

/** A task that brings an envelope. */
export class RedEnvelopeTaskItem extends ClaimRow<TaskVO | undefined> {
  readonly limitVipGrade = limitVipGrade;

  override get canUpgrade(): boolean {
    // Done, but not claimed yet.
    return !!this.data?.taskOver && !this.data.isComp;
  }

  override initEvent(): void {
    super.initEvent();
    // The grade decides on the text of the reward, so a row is also redrawn when only the VIP data
    // change.
    this.listen([GEvent.TASK_REDENVELOPE_UPDATE, GEvent.VIP_INFO_UPDATE], this.dataChanged);
  }

  protected override get goal(): Goal | undefined {
    if (!this.data) return undefined;
    const goal = taskGoal(this.data, GEvent.TASK_REDENVELOPE_UPDATE);
    // A `p1` that is missing, 0 or not a number counts as one envelope.
    const count = Number(this.data.taskTemplate.p1) || 1;
    // Nobody should work for it first, and read then what else it takes.
    const reward = mayClaimEnvelopes()
      ? Language.getString('envelope_reward', count)
      : Language.getString('envelope_reward_vip', count, limitVipGrade);
    // The grade is checked at the tap, so one gained since the row was drawn counts at once.
    return { ...goal, reward, claim: (row) => (mayClaimEnvelopes() ? goal.claim(row) : askForVip()) };
  }
}

function askForVip(): void {
  Alert.show2({
    text: Language.getString('redenvelope_9', limitVipGrade),
    flag: Alert.YES,
    yesText: Language.getString('recharge_gift3'),
    confirmCall: () => App.ui.open(UIConst.VIP, 0),
  });
}
