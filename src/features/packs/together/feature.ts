/*
 * Puts the feast on the top bar: a single button, tied to the long table's activity, opens one
 * frame for the table, the market and the baskets, which loads when first needed.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { activePackage, groupBuying, togetherGift } from './activities.ts';
import './parts.ts';

export default defineFeature({
  activities: [togetherGift, groupBuying, activePackage],
  frames: { AllTogetherFrame: () => import('./AllTogetherFrame.ts') },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.ALL_TOGETHER_GIFT,
      place: 190,
      label: 'together_entry',
      open: () => App.ui.openMain('AllTogetherFrame'),
      activity: togetherGift,
      events: [GEvent.POINT_CHANGE],
    },
  ],
});
