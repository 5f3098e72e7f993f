/*
 * Registers both wheels as activities and puts a button for the bakery into the top bar. The
 * import of parts.ts is there for its side effect, the registration of the row renderer.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { bakery, PLENTY, zodiac } from './activities.ts';
import './parts.ts';

export default defineFeature({
  activities: [zodiac, bakery],
  entries: [
    {
      bar: 'top',
      type: TopButtonType.CUMULATIVE_RECHARGE,
      place: 560,
      label: 'plenty_bakery_entry',
      open: () => App.ui.openMain(UIConst.FUNNY, bakery.type, true, PLENTY),
      activity: bakery,
    },
  ],
});
