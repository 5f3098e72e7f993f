import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { anyRed } from '#redpoint/anyRed';
import { AchievementManager } from './AchievementManager.ts';
import { AchievementMsgProxy } from './AchievementMsgProxy.ts';
import { claimableRewards } from './AchievementVo.ts';

declare module '#core/App' {
  interface Services {
    achievement: AchievementManager;
  }
}

const events = [GEvent.ACHIEVEMENT_INFO, GEvent.TASK_ACHIEVEMENT_UPDATE];
const isTaskDone = () => App.achievement.taskList.some(({ taskOver }) => taskOver);

export default defineFeature({
  services: { achievement: AchievementManager },
  proxies: [AchievementMsgProxy],
  frames: { [UIConst.ACHIEVEMENT]: async () => (await import('./AchievementFrame.ts')).AchievementFrame },
  tabs: {
    [UIConst.ACHIEVEMENT]: [
      {
        id: 'AchievementRewardView',
        index: 0,
        button: 'rewardBtn',
        label: 'achievement_rewards',
        view: async () => (await import('./AchievementRewardView.ts')).AchievementRewardView,
        dot: { rule: anyRed('checkAchievementRewardPoint'), events },
      },
      {
        id: 'AchievementTaskView',
        index: 1,
        button: 'taskBtn',
        label: 'achievement_tasks',
        view: async () => (await import('./AchievementTaskView.ts')).AchievementTaskView,
        dot: { rule: isTaskDone, events },
      },
      {
        id: 'AchievementRankView',
        index: 2,
        button: 'rankBtn',
        label: 'achievement_ranking',
        view: async () => (await import('./AchievementRankView.ts')).AchievementRankView,
      },
    ],
  },
  rules: {
    checkAchievementRewardPoint: () => claimableRewards(App.achievement.achievementVo).length > 0,
    checkAchievementPoint: anyRed('checkAchievementRewardPoint', isTaskDone),
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.ACHIEVEMENT,
      label: 'achievement_title',
      open: UIConst.ACHIEVEMENT,
      show: () => App.achievement.achievementVo.et > App.clock.serverSecond,
      dot: 'checkAchievementPoint',
      events: [...events, GEvent.SWITCH_CHANGE],
    },
  ],
  /** Where tasks lead that need nothing but time. */
  jumps: { 532: () => msgTip(Language.getString('achievement_tomorrow')) },
});
