/*
 * Registers the three carnival draws as activities and gives the embers an entry of their own in
 * the top bar, which opens the FUNNY screen with the type of the embers and the carnival's group.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { CARNIVAL, carousel, embers, river } from './activities.ts';

export default defineFeature({
  activities: [carousel, river, embers],
  entries: [
    {
      bar: 'top',
      type: TopButtonType.REAL_RECHARGE_TURN,
      label: 'carnival_embers_entry',
      open: () => App.ui.openMain(UIConst.FUNNY, embers.type, true, CARNIVAL),
      activity: embers,
      events: [GEvent.STAGE_BOX_STATE_UPDATE, GEvent.REAL_RECHARGE_TURNTABLE_UPDATE],
    },
  ],
});
