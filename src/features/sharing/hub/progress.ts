/*
 * Reads the task tables and the progress last held in `App.share`, to tell whether a share task
 * can be claimed now.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import type { ShareTaskTemp } from './records.ts';

export const allShareTasks = (): ShareTaskTemp[] =>
  Object.values(TemplateManager.allTemplateData?.sharetemp ?? {});

/** The reward of a task waits. */
export function isShareTaskDone({ tid, value }: ShareTaskTemp): boolean {
  const { task, finish } = App.share.shareTasks.tasks;
  // A task without progress counts as 0.
  return !finish[tid] && (task[tid] ?? 0) >= value;
}

export const isAnyShareTaskDone = (): boolean => allShareTasks().some(isShareTaskDone);
