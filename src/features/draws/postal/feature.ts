/*
 * Hooks the wheel into the game: its state, its message handling, its activity, its screens and a
 * button in the top bar. The screens are dynamic imports, so their code is loaded on demand rather
 * than with this module.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { findEntityFunny, postWheel } from './activities.ts';
import { EntityRewardManager } from './EntityRewardManager.ts';
import { EntityRewardMsgProxy } from './EntityRewardMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    entityReward: EntityRewardManager;
  }
}

/**
 * One name both registers the frame and opens it from the bar, so the two can't drift apart.
 */
const FRAME = 'EntityRecordFrame';

export default defineFeature({
  services: { entityReward: EntityRewardManager },
  proxies: [EntityRewardMsgProxy],
  activities: [postWheel],
  funny: () => ({ findEntityFunny }),
  frames: { [FRAME]: () => import('./EntityRecordFrame.ts') },
  popups: {
    EntityRecordPopUI: () => import('./EntityRecordPopUI.ts'),
    EntityRewardPopUI: () => import('./EntityRewardPopUI.ts'),
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.ENTITY_RECORD,
      place: 510,
      label: 'postwheel_entry',
      open: () => App.ui.openMain(FRAME, 0),
      activity: postWheel,
      events: [GEvent.ENTITY_REWARD_RESULT],
    },
  ],
});
