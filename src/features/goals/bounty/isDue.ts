import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { heldCount } from '#core/goods/held';
import type { BountyTemp } from '#core/tables/templates';
import { DateUtil } from '#core/text/DateUtil';
import { type Bounty, endOf, Kind, State } from './bounties.ts';
import { isTaker } from './PayTaskManager.ts';

/** Whether the player who has taken a bounty can hand something in for it, or claim its reward. */
export function isDue(task: Bounty, temp: BountyTemp): boolean {
  const { c = 0, sc = 0, s } = task;
  if (s === State.REWARDED) return false;
  if (temp.mt !== Kind.COLLECT) return sc >= c;
  const isInTime = endOf(task, temp) > App.clock.serverSecond;
  return s === State.DONE || (isInTime && heldCount(temp.iid ?? 0) >= c);
}

/** There are bounties that the player has not seen, or can finish. */
export function checkPayTaskRedPoint(): boolean {
  const { conDict, newtask, taskInfo } = App.paytask;
  if (DateUtil.getDayNumber() < conDict.openday) return false;
  // News are for whoever may take a bounty today.
  if (newtask && !(standing.vip() < conDict.openvip) && taskInfo.bgc !== 0) return true;
  return (taskInfo.i ?? []).some((task) => {
    const temp = TemplateManager.getBoYoTempsById(task.tid);
    return !!temp && isTaker(task) && isDue(task, temp);
  });
}
