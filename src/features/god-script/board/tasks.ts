import { App } from '#core/App';
import type { TaskVO } from '#core/tasks/TaskVO';
import { TOP_LEVEL } from './levels.ts';

export const isTaken = ({ taskTemplate: { p2 } }: TaskVO): boolean => !!App.godScript.godTaskData[String(p2)];

/** The tasks that lead to the next level. */
export const levelTasks = (): TaskVO[] =>
  App.task.godScriptTaskList.filter(({ taskTemplate: { p1 } }) => Number(p1) === App.godScript.godLv + 1);

export const isTaskReady = (task: TaskVO): boolean => task.taskOver && !isTaken(task);

/** All rewards of the level are taken: it can be activated. */
export function isLevelReady(): boolean {
  const tasks = levelTasks();
  return App.godScript.godLv < TOP_LEVEL && tasks.length > 0 && tasks.every(isTaken);
}
