/*
 * Registers the awakening: its service, messages, activity, popup and the buttons in the left bar.
 * Each pack button is shown while `getCurBagData` finds a pack for its number, and hands that pack
 * to the popup it opens. The last button leads to the next promise, which both its visibility and
 * its dot ask for through `next`.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import type { Entry } from '#hud/base/entries';
import { isSold } from '#platform/game/isSold';
import { newPurchase } from './activity.ts';
import { NewPlayerAwakeManager } from './NewPlayerAwakeManager.ts';
import { NewPlayerAwakeMsgProxy } from './NewPlayerAwakeMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    np: NewPlayerAwakeManager;
  }
}

const POPUP = 'NewPlayerAwakePopui';
/** So many chapters ahead the player hears of it. */
const NEAR = 8;

/** Packs for new players, each with a button of its own. */
const PLACES = [1, 2, 3] as const;

/**
 * The place of the next promise, from 0; once all are taken it lies one past the last.
 */
const next = () => App.np.getLastRewardIndex() + 1;

export default defineFeature({
  services: { np: NewPlayerAwakeManager },
  proxies: [NewPlayerAwakeMsgProxy],
  activities: [newPurchase],
  popups: { [POPUP]: () => import('./NewPlayerAwakePopui.ts') },
  entries: [
    ...PLACES.map(
      (place): Entry => ({
        bar: 'left',
        type: `value_pack_${place}`,
        place: 80 + 10 * place,
        family: 'shop',
        label: `awake_pack_${place}`,
        open: () => App.ui.popupByName(null, 'DirectBuyPopUi', App.np.getCurBagData(place)),
        show: () => isSold() && App.ui.hasPopup('DirectBuyPopUi') && App.np.getCurBagData(place) !== null,
        events: [
          GEvent.FUNNY_TEMP_UPDATE,
          GEvent.FUNNY_USER_UPDATE,
          GEvent.HIDE_IN_IOS,
          GEvent.NEW_PLAYER_AWAKE,
          GEvent.TOTAL_FIGHT_CHANGE,
        ],
      }),
    ),
    {
      bar: 'left',
      type: 'awake',
      family: 'companions',
      label: 'awake_entry',
      open: () => App.ui.popupByName(null, POPUP),
      // A promise for chapter 15 shows the button from chapter 7 on, as 15 <= 7 + 8. With no
      // promise left, Infinity keeps it hidden.
      show: () => (App.np.getChapterAndItem(next())?.[0] ?? Infinity) <= standing.chapter() + NEAR,
      dot: () => App.np.getCurRewardEnable(next()),
      events: [GEvent.NEW_PLAYER_AWAKE, GEvent.CHAPTER_CHANGE],
    },
  ],
});
