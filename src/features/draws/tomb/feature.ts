/*
 * Registers the tomb with the game: its message proxy, activities, frame, popups, red dot rule and
 * the button in the top bar. Frame and popups are given as functions that import them, so their
 * code is loaded on demand.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { isTombLit, tomb, tombBoxes } from './activities.ts';
import { TreasureTombMsgProxy } from './TreasureTombMsgProxy.ts';
import './parts.ts';

/**
 * Serves as the key of the frame and as the name the entry opens, which have to be the same.
 */
const FRAME = 'TreasureTombFrame';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkOptionalGrandRed(activity: object): boolean;
  }
}

export default defineFeature({
  proxies: [TreasureTombMsgProxy],
  activities: [tomb, tombBoxes],
  // Both start as null until the server answers; the popups read null as an empty list.
  funny: () => ({ treasureTombRecord: null, optionalGandAll: null }),
  frames: { [FRAME]: () => import('./TreasureTombFrame.ts') },
  popups: {
    TreasureTombPopUi: () => import('./TreasureTombPopUi.ts'),
    TreasureTombRecordPopUi: () => import('./TreasureTombRecordPopUi.ts'),
    TreasureTombRatioPopUi: () => import('./TreasureTombRatioPopUi.ts'),
  },
  rules: { checkOptionalGrandRed: (record) => isTombLit(record as FunnyVo) },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.TREASURE_TOMB,
      place: 1050,
      label: 'tomb_entry',
      open: () => App.ui.openMain(FRAME),
      activity: tomb,
      events: [GEvent.GOODS_UPDATE],
    },
  ],
});
