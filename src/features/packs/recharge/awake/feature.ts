import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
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

const next = () => App.np.getLastRewardIndex() + 1;

export default defineFeature({
  services: { np: NewPlayerAwakeManager },
  proxies: [NewPlayerAwakeMsgProxy],
  activities: [newPurchase],
  popups: { [POPUP]: () => import('./NewPlayerAwakePopui.ts') },
  entries: [
    {
      bar: 'left',
      type: 'awake',
      family: 'companions',
      label: 'awake_entry',
      open: () => App.ui.popupByName(null, POPUP),
      show: () => (App.np.getChapterAndItem(next())?.[0] ?? Infinity) <= standing.chapter() + NEAR,
      dot: () => App.np.getCurRewardEnable(next()),
      events: [GEvent.NEW_PLAYER_AWAKE, GEvent.CHAPTER_CHANGE],
    },
  ],
});
