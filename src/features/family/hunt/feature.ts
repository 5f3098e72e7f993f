import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { FamilyHuntMsgProxy } from './FamilyHuntMsgProxy.ts';
import { FamilyObiterManager } from './FamilyObiterManager.ts';
import { rebirthCost } from './quarry.ts';
import { HUNT_FRAME, HUNT_MAP } from './scene.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    familyHunter: FamilyObiterManager;
  }
}

export default defineFeature({
  services: { familyHunter: FamilyObiterManager },
  proxies: [FamilyHuntMsgProxy],
  frames: { [HUNT_FRAME]: () => import('./FamilyObiterFrame.ts') },
  popups: {
    FamilyMapPopui: () => import('./FamilyMapPopui.ts'),
    FamilyMapRewardPopui: () => import('./FamilyMapRewardPopui.ts'),
    FamilyObiterRank: () => import('./FamilyObiterRank.ts'),
    FamiyThemePopui: () => import('./FamiyThemePopui.ts'),
  },
  maps: {
    [HUNT_MAP]: {
      server: true,
      warShip: true,
      observer: () => import('./MapFamilyHuntObiter.ts'),
      bars: ['MainToolBar', 'BottomToolsBar'],
      dungeon: {
        revival: () => ({
          waiting: 'pboss27',
          price: rebirthCost().count,
          revive: () => FamilyMsgProxy.requestReborn(App.playerVo.uid),
        }),
      },
    },
  },
});
