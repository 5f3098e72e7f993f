/*
 * Registers the abyss with its message proxy, its frame, which is imported on demand, and its
 * entry in the top bar. The red point rule uses the same isAbyssLit as the activity's own dot, so
 * both follow one condition.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { abyss, isAbyssLit } from './activities.ts';
import { RozerLuckMsgProxy } from './RozerLuckMsgProxy.ts';

/**
 * Both the key under frames and the name that openMain receives.
 */
const FRAME = 'RozerLuckFrame';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkSouthrelicLuckPoint(): boolean;
  }
}

export default defineFeature({
  proxies: [RozerLuckMsgProxy],
  activities: [abyss],
  frames: { [FRAME]: () => import('./RozerLuckFrame.ts') },
  rules: { checkSouthrelicLuckPoint: isAbyssLit },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.ROZER_LUCK,
      label: 'abyss_entry',
      open: () => App.ui.openMain(FRAME),
      activity: abyss,
      events: [GEvent.GUI_XU_ITEM_UPDATE],
    },
  ],
});
