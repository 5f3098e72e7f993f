import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import type { TaskVO } from '#core/tasks/TaskVO';
import { WxGameUtil } from '#platform/game/WxGameUtil';

/** A task for players with a VIP grade. */
export const NOBLE_TRIAL = 13_023;
/** Tasks that cost money, and tasks that one platform alone can count. */
const PAID = 36;
const SHARED = 165;

/** The realm's tasks beside its main line that the player can work on: finished ones first, then by weight. */
export function openTrials(): TaskVO[] {
  return Object.values(App.task.turnupTaskDict).filter(isOpen).sort(App.task.taskCompareFun2);
}

function isOpen({ tid, isComp, hasTemplate, taskTemplate }: TaskVO): boolean {
  const { type, st = 0, needMinLevel = 0 } = taskTemplate;
  if (!hasTemplate || isComp || !st || needMinLevel > standing.realm()) return false;
  if (tid === NOBLE_TRIAL && standing.vip() <= 0) return false;
  if (type === PAID && WxGameUtil.isHideInIOS()) return false;
  return type !== SHARED || App.tavrelSDK.isWeiXin();
}
