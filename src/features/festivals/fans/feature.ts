/*
 * Registers both activities, their popups and their buttons in the top bar. Each button opens its
 * popup by name, and the import of parts.ts is there for its side effect: it registers the
 * survey's row renderer.
 */
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { TopButtonType } from '#core/tables/TopButtonType';
import { openSdk } from '#platform/game/openSdk';
import { fansReward, talkPlanning } from './activities.ts';
import './parts.ts';

export default defineFeature({
  activities: [fansReward, talkPlanning],
  popups: {
    // The names must equal those given to popupByName. The import runs only when the function is
    // called.
    FansRewardPopUi: () => import('./FansRewardPopUi.ts'),
    TalkPlanningPopuiView: () => import('./TalkPlanningPopuiView.ts'),
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.FANS_REWARD,
      place: 1070,
      label: 'fans_entry',
      activity: fansReward,
      open: () => void App.ui.popupByName(null, 'FansRewardPopUi'),
      // Only a platform has pages to follow.
      show: () => !!openSdk().platformSdk && App.funny.fansRewardVo?.bagList[0]?.status !== BagStatus.DONE,
    },
    {
      bar: 'top',
      type: TopButtonType.QUESTIONNAIRE3,
      place: 920,
      label: 'survey_entry',
      activity: talkPlanning,
      open: () => void App.ui.popupByName(null, 'TalkPlanningPopuiView'),
      // A missing record or bag is not DONE either, so this condition hides the button only after
      // the survey has been paid.
      show: () => App.funny.talkPlanningVo?.bagList[0]?.status !== BagStatus.DONE,
    },
  ],
});
