/*
 * Registers the feature with the game: its manager, messages, screen, tabs, red dots and button.
 * The dots are worked out from the player's record and tasks whenever one of `events` is heard,
 * and `App.achievement` is read inside functions, so the service needs to exist only when they are
 * called.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { Measure } from '#core/tasks/deeds';
import { Language } from '#core/text/Language';
import { anyRed } from '#redpoint/anyRed';
import { AchievementManager } from './AchievementManager.ts';
import { AchievementMsgProxy } from './AchievementMsgProxy.ts';
import { claimableRewards } from './AchievementVo.ts';
import { advancedTrack } from './activity.ts';

declare module '#core/App' {
  interface Services {
    achievement: AchievementManager;
  }
}

/**
 * Claims and purchases change the record, deeds change the tasks, so the dots listen to both.
 */
const events = [GEvent.ACHIEVEMENT_INFO, GEvent.TASK_ACHIEVEMENT_UPDATE];
const isTaskDone = () => App.achievement.taskList.some(({ taskOver }) => taskOver);

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkAchievementRewardPoint(): boolean;
  }
}

export default defineFeature({
  fulfilments: {
    [Measure.ACHIEVEMENT]: { screen: UIConst.ACHIEVEMENT, when: () => App.achievement.mayRise },
  },
  services: { achievement: AchievementManager },
  proxies: [AchievementMsgProxy],
  activities: [advancedTrack],
  frames: { [UIConst.ACHIEVEMENT]: () => import('./AchievementFrame.ts') },
  tabs: {
    [UIConst.ACHIEVEMENT]: [
      {
        id: 'AchievementRewardView',
        label: 'achievement_rewards',
        // The code of a view is loaded only when its tab asks for it.
        view: () => import('./AchievementRewardView.ts'),
        dot: { rule: anyRed('checkAchievementRewardPoint'), events },
      },
      {
        id: 'AchievementTaskView',
        label: 'achievement_tasks',
        view: () => import('./AchievementTaskView.ts'),
        dot: { rule: isTaskDone, events },
      },
      {
        id: 'AchievementRankView',
        label: 'achievement_ranking',
        view: () => import('./AchievementRankView.ts'),
      },
    ],
  },
  rules: {
    // With grade 2 reached, no advanced track and `1_0` claimed, `2_0` is left, so the dot is lit.
    checkAchievementRewardPoint: () => claimableRewards(App.achievement.achievementVo).length > 0,
    checkAchievementPoint: anyRed('checkAchievementRewardPoint', isTaskDone),
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.ACHIEVEMENT,
      place: 580,
      label: 'top_achievement',
      open: UIConst.ACHIEVEMENT,
      // The button is shown only until the series ends at `et`.
      show: () => !App.clock.hasCome(App.achievement.achievementVo.et),
      dot: 'checkAchievementPoint',
      events: [...events, GEvent.SWITCH_CHANGE],
    },
  ],
  /** Where tasks lead that need nothing but time. */
  jumps: { 532: () => msgTip(Language.getString('achievement_tomorrow')) },
});
