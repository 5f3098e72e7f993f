import type { GoalDayInfo } from './GoalDayInfo.ts';
import { GoalMsgProxy } from './GoalMsgProxy.ts';

/** Asks how a day stands, or has ended. */
export function askDay({ dno, dateType }: GoalDayInfo): void {
  if (dateType) GoalMsgProxy.sendGoalRequest(3, dno, dateType);
  else GoalMsgProxy.sendGoalRequest(2, dno);
}
