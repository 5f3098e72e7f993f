/*
 * Registers the eggs with the game: the button in the top bar, the manager, the proxy, both
 * activities and the window. The button's dot names a rule that is handed over under the same key
 * at the end.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { checkLuckyEggsRedPoint, cradle, cradleRewards } from './activities.ts';
import { LuckyEggsManager } from './LuckyEggsManager.ts';
import { LuckyEggsMsgProxy } from './LuckyEggsMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    luckyEggs: LuckyEggsManager;
  }
}

export default defineFeature({
  entries: [
    {
      bar: 'top',
      type: TopButtonType.LUCKY_EGGS,
      place: 290,
      label: 'hatch_entry',
      // Opened by name, which has to match the key under frames.
      open: () => App.ui.openMain('LuckyEggsFrame'),
      // Shown only on days whose activities include a cradle.
      show: () => !!App.funny.getToDayFunnyListVo(cradle.type),
      dot: 'checkLuckyEggsRedPoint',
      events: [GEvent.LUCKY_EGGS_UPDATE, GEvent.GOODS_UPDATE],
    },
  ],
  services: { luckyEggs: LuckyEggsManager },
  proxies: [LuckyEggsMsgProxy],
  activities: [cradle, cradleRewards],
  frames: { LuckyEggsFrame: () => import('./LuckyEggsFrame.ts') },
  rules: { checkLuckyEggsRedPoint },
});
