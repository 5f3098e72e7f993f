/*
 * Announces the direct offers and the cash packs to the game: their activities, their popups and
 * two entries on the bars. The popups load on first use, while the import of parts.ts runs at once
 * for its effect, so the item renderers are registered before a list asks for them. Each entry
 * names the events after which its state may differ.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { offers } from '#hud/side/activities';
import { directCash, directOffer } from './activities.ts';
import { isCashWaiting } from './cashState.ts';
import { checkDirectCrash } from './offered.ts';
import './parts.ts';

const OFFERS = 'direct_buy';

export default defineFeature({
  activities: [directOffer, directCash],
  // The first running record counts, and null stands for none, which callers test for.
  funny: () => ({ getDirectCrashFunny: () => App.funny.running(directCash)[0] ?? null }),
  popups: {
    DirectBtnPopUi: () => import('./DirectBtnPopUi.ts'),
    DirectBuyPopUi: () => import('./DirectBuyPopUi.ts'),
    DirectCrashPopUi: () => import('./DirectCrashPopUi.ts'),
  },
  entries: [
    {
      bar: 'left',
      type: OFFERS,
      place: 60,
      family: 'shop',
      label: 'direct_entry',
      icon: 'zhigou_all_1',
      // The panel is handed the entry's own button, found by the same type that the entry is
      // registered with.
      open: () => App.ui.popupByName(null, 'DirectBtnPopUi', App.leftToolBar.getBtnByType(OFFERS)),
      show: () => offers.directTriggerVo.some((offer) => offers.checkDirectBuy(offer)),
      events: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.HIDE_IN_IOS, GEvent.CLOSE_DIRECT],
      effect: true,
    },
    {
      bar: 'top',
      type: TopButtonType.DIRECT_CRASH,
      place: 1030,
      label: 'direct_cash_entry',
      open: () => App.ui.popupByName(null, 'DirectCrashPopUi'),
      show: checkDirectCrash,
      // With no running record the dot stays off. Otherwise one pack with goods or an unopened
      // envelope waiting is enough.
      dot: () => App.funny.getDirectCrashFunny()?.bagList.some(isCashWaiting) ?? false,
      events: [
        GEvent.RED_ENVELOPES_UP,
        GEvent.RECHARGE_CARD_UPDATE,
        GEvent.FUNNY_USER_UPDATE,
        GEvent.FUNNY_TEMP_UPDATE,
      ],
    },
  ],
});
