import { defineFeature } from '#core/contributions';
import { checkLuckyEggsRedPoint, cradle, cradleRewards } from './activities.ts';
import { LuckyEggsManager } from './LuckyEggsManager.ts';
import { LuckyEggsMsgProxy } from './LuckyEggsMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    luckyEggs: LuckyEggsManager;
  }
}

export default defineFeature({
  services: { luckyEggs: LuckyEggsManager },
  proxies: [LuckyEggsMsgProxy],
  activities: [cradle, cradleRewards],
  frames: { LuckyEggsFrame: () => import('./LuckyEggsFrame.ts') },
  rules: { checkLuckyEggsRedPoint },
});
