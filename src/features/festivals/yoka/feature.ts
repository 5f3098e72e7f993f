/*
 * Ties the willow to the game: its messages, activities, frame, dot rule and entry in the top bar.
 * `parts.ts` is imported only for what it does on loading, which is to register the rows.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { checkYokaPoint, willow, willowPacks, willowRank, willowSteps } from './activities.ts';
import { YokaMsgProxy } from './YokaMsgProxy.ts';
import './parts.ts';

/**
 * The frame is registered and opened by this same name.
 */
const FRAME = 'YokaFrame';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkYokaPoint(activity: object): boolean;
  }
}

export default defineFeature({
  proxies: [YokaMsgProxy],
  activities: [willow, willowRank, willowPacks, willowSteps],
  frames: { [FRAME]: () => import('./YokaFrame.ts') },
  rules: { checkYokaPoint: (record) => checkYokaPoint(record as Parameters<typeof checkYokaPoint>[0]) },
  entries: [
    {
      bar: 'top',
      type: 'yoka',
      label: 'yoka_entry',
      activity: willow,
      open: () => App.ui.openMain(FRAME),
      events: [GEvent.GOODS_UPDATE],
    },
  ],
});
