import { App } from '#core/App';
import type { Deed } from '#core/tasks/deeds';

/** How often the player has done something, as the furthest goal of the achievements counts it. */
export function counted(deed: Deed): number {
  return App.task.achievementTaskList.filter(({ taskTemplate }) => taskTemplate.type === deed).at(-1)!.pro;
}
