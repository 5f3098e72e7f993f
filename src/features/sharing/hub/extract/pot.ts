import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { TOKEN } from '../records.ts';

/** What the red bags of friends hold, in tokens. */
export const tokensIn = (): number => (App.share.redExcractVo.money ?? 0) / TOKEN;

/** There is at least one whole token to take out. */
export const isPotFull = (): boolean => tokensIn() >= 1;

/** A task that fills the red bags is done, and not claimed yet. */
export const isPotTaskDone = (): boolean =>
  Object.values(App.task.goldBeanTaskDict).some(({ taskOver, isComp }) => taskOver && !isComp);

/** Something can be done with the purse, and what changes that. */
export const isPotDue = (): boolean => isPotFull() || isPotTaskDone();
export const POT_EVENTS = [GEvent.SHARED_INFO_UPDATE, GEvent.TASK_GOLDBEAN_UPDATE];
