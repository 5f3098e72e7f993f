import { App } from '#core/App';
import type { TaskVO } from '#core/tasks/TaskVO';

/** What a couple can do, today's deeds first. */
export const coupleDeeds = (): TaskVO[] =>
  [...App.task.cpAchievementEveList, ...App.task.cpAchievementList].filter(({ hasTemplate }) => hasTemplate);

export const isDeedDone = (): boolean =>
  App.cp.isMarried && coupleDeeds().some((task) => App.task.checkCpAchTask(task));
