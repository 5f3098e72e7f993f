import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { isSold } from '#platform/game/isSold';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { AchievementVo, achievementConfig, getAchievementExp } from './AchievementVo.ts';

/** After these the track may be on sale or not. The record itself is one reason. */
export const OFFER_EVENTS = [
  GEvent.ACHIEVEMENT_INFO,
  GEvent.FUNNY_TEMP_UPDATE,
  GEvent.FUNNY_USER_UPDATE,
  GEvent.HIDE_IN_IOS,
];

/** The player's achievements. */
export class AchievementManager {
  readonly achievementVo = new AchievementVo();

  get achievementConfig(): readonly number[] {
    return achievementConfig();
  }

  /** Of every kind of task the first that is open. */
  get taskList(): TaskVO[] {
    const first = new Map<number, TaskVO>();
    for (const task of this.openTasks) {
      const { type } = task.taskTemplate;
      if (!first.has(type)) first.set(type, task);
    }
    return [...first.values()];
  }

  /** Some need the advanced track. */
  private get openTasks(): TaskVO[] {
    return Object.values(App.task.achievementTaskDict).filter(
      ({ hasTemplate, isComp, taskTemplate }) =>
        hasTemplate && !isComp && (!Number(taskTemplate.p1) || !!this.achievementVo.sa),
    );
  }

  /** What is done already leads to the next grade, once it is claimed. */
  get mayRise(): boolean {
    const { g, cgp } = this.achievementVo;
    // Each one claimed makes room for the next of its kind, which may be done, too.
    const waiting = this.openTasks.filter(({ taskOver }) => taskOver);
    const points = waiting.reduce((sum, { taskTemplate }) => sum + Number(taskTemplate.p2), cgp);
    return waiting.length > 0 && points >= getAchievementExp(g + 1) - getAchievementExp(g);
  }

  /** The offer of the advanced track, as long as the player can take it. */
  get offer(): FunnyVo | undefined {
    const offer = App.funny.achievementVo;
    return offer?.isExist && !this.achievementVo.sa && !WxGameUtil.isHideInIOS() && isSold()
      ? offer
      : undefined;
  }

  isOpenBuy(): boolean {
    return this.offer !== undefined;
  }
}
