/*
 * Makes the diary known to the game: its manager, proxy, activity, frame, red point and the button
 * in the top bar. The frame is imported only when it is needed, and the button's dot and the
 * activity share the same record.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isFrameOpen } from '#core/gates/frameCheck';
import { TopButtonType } from '#core/tables/TopButtonType';
import { diary } from './activity.ts';
import { DiaryManager } from './DiaryManager.ts';
import { DiaryMsgProxy } from './DiaryMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    diary: DiaryManager;
  }
}

/**
 * One name for loading, opening and checking the frame, so the three cannot drift apart.
 */
const FRAME = 'DiaryFrame';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkDiaryPoint(): boolean;
  }
}

export default defineFeature({
  services: { diary: DiaryManager },
  proxies: [DiaryMsgProxy],
  activities: [diary],
  frames: { [FRAME]: () => import('./DiaryFrame.ts') },
  rules: { checkDiaryPoint: () => App.funny.isLit(diary) },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.DIARY,
      label: 'diary_entry',
      open: () => App.ui.openMain(FRAME),
      // Follows the frame's own check, so the button does not show before the frame may open.
      show: () => isFrameOpen(FRAME),
      activity: diary,
      dot: 'checkDiaryPoint',
    },
  ],
});
