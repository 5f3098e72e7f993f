/*
 * Joins the road and the two surveys to the game. The manager is reached as App.preview, and the
 * red point rule asks it whether a reward waits. The two top buttons open their popups by the
 * names given under popups, and what the player has already answered hides them again.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { feedBack } from './activity.ts';
import { PreviewManager } from './PreviewManager.ts';
import { PreviewMsgProxy } from './PreviewMsgProxy.ts';
import { QuestionnaireVipMsgProxy } from './QuestionnaireVipMsgProxy.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    preview: PreviewManager;
  }
}

/** The grade from which players are asked how content they are. */
const QUESTIONNAIRE_VIP = 3;

export default defineFeature({
  services: { preview: PreviewManager },
  proxies: [PreviewMsgProxy, QuestionnaireVipMsgProxy],
  activities: [feedBack],
  // These are getters so that each read takes the present value. Plain properties would keep what
  // App.funny and App.playerVo held when the object was made.
  funny: () => ({
    get questionVo() {
      return App.funny.feedBackVo;
    },
    get finishQuestionnaire() {
      return App.playerVo.hadFeedBack;
    },
  }),
  frames: { [UIConst.PREREWARD]: () => import('./PreRewardFrame.ts') },
  popups: {
    FeedBackPopuiView: () => import('./FeedBackPopuiView.ts'),
    // Other features ask for it by this name.
    QuestionnairePopui: () => import('./FeedBackPopuiView.ts'),
    QuestionnaireVipPopUi: () => import('./QuestionnaireVipPopUi.ts'),
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.QUESTIONNAIRE,
      place: 520,
      label: 'news_question_entry',
      open: () => void App.ui.popupByName(null, 'QuestionnaireVipPopUi'),
      // Grade 2 doesn't see the button, grade 3 does, until the questionnaire is answered. The
      // opinion button below goes by hadFeedBack instead, so answering one survey leaves the other
      // open.
      show: () => App.vip.vipInfo.vipGrade >= QUESTIONNAIRE_VIP && !App.playerVo.hasAnswer,
      events: [GEvent.QUESTION_VIP_UPDATE, GEvent.VIP_INFO_UPDATE],
    },
    {
      bar: 'top',
      type: TopButtonType.QUESTIONNAIRE2,
      place: 780,
      label: 'news_feedback_entry',
      open: () => void App.ui.popupByName(null, 'FeedBackPopuiView'),
      activity: feedBack,
      show: () => !App.playerVo.hadFeedBack,
      litAtFirst: true,
      events: [GEvent.FEED_BACK_UPDATE],
    },
  ],
  rules: { checkRewardRedPoint: () => App.preview.hasReward() },
});
