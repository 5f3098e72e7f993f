import { defineFeature } from '#core/contributions';
import { fairyLottery, fairyRank, parallelLottery } from './activities.ts';
import { PracticeFairyManager } from './PracticeFairyManager.ts';
import { PracticeFairyMsgProxy } from './PracticeFairyMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    practicefairey: PracticeFairyManager;
  }
}

export default defineFeature({
  services: { practicefairey: PracticeFairyManager },
  proxies: [PracticeFairyMsgProxy],
  activities: [fairyLottery, fairyRank, parallelLottery],
  funny: () => ({ paralLellotteryVo: { bagList: [], greatAward: {} } }),
  frames: { PracticeFairyLotteryView: () => import('./PracticeFairyLotteryView.ts') },
});
