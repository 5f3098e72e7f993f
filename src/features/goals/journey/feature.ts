/*
 * Puts the journey into the game: its activity, its page, which is loaded when first needed, and a
 * button in the top bar that is tied to the same activity.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { TopButtonType } from '#core/tables/TopButtonType';
import { roadTrip } from './activity.ts';
import './parts.ts';

/**
 * Names the page both where it is registered and where the button opens it, so the two must stay
 * equal.
 */
const FRAME = 'RoadYouFrame';

export default defineFeature({
  activities: [roadTrip],
  frames: { [FRAME]: () => import('./RoadYouFrame.ts') },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.ROAD_YOU,
      place: 1080,
      label: 'journey_entry',
      open: () => App.ui.openMain(FRAME),
      activity: roadTrip,
    },
  ],
});
