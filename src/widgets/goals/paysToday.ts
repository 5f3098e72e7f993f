import { SwitchHelps } from '#core/gates/SwitchHelps';
import { neighbour } from '#core/neighbours';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';

const activities = neighbour('funny' as string, { findCurrFunny: (): number => 0 });

/** Whether an activity rewards today what is raised with these goods. */
export const paysToday = (tid: number): boolean => tid > 0 && activities.findCurrFunny() === tid;

/** The way there: to the goals of the first days, and later to the race. */
export function openTodaysGoal(): void {
  if (DateUtil.getDayNumber() <= StaticData.GOAL_RANK_DAY_NUM) SwitchHelps.openGoal(0);
  else SwitchHelps.openSoaring();
}
