/*
 * Registers the hunt with the game: its service and proxy, its screen and popups, the way there
 * from the calendar, and the rules of its map. Screen, popups and observer are given as functions
 * around import(), so their modules can wait until they are needed, while the manager and the
 * proxy are loaded at once.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { inFamily, switchOn } from '#core/gates/gates';
import { calendarWay } from '#core/tasks/calendarWay';
import { gatedWay } from '#core/tasks/TaskHelp';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { FamilyHuntMsgProxy } from './FamilyHuntMsgProxy.ts';
import { FamilyObiterManager } from './FamilyObiterManager.ts';
import { rebirthCost } from './quarry.ts';
import { HUNT_FRAME, HUNT_MAP, HUNT_SWITCH } from './scene.ts';
import './parts.ts';

/**
 * Gives App.familyHunter its type. The name has to be the same as the key under services below,
 * which supplies the object.
 */
declare module '#core/App' {
  interface Services {
    familyHunter: FamilyObiterManager;
  }
}

export default defineFeature({
  jumps: {
    [calendarWay('hunt')]: gatedWay(
      () => [switchOn(HUNT_SWITCH), inFamily],
      () => void App.ui.openMain(HUNT_FRAME),
    ),
  },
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
      exitText: 'hunt_exit',
      bars: ['MainToolBar', 'BottomToolsBar'],
      dungeon: {
        // As a function it works out the price at each call, and the uid is read no earlier than
        // when revive runs.
        revival: () => ({
          waiting: 'pboss27',
          price: rebirthCost().count,
          revive: () => FamilyMsgProxy.requestReborn(App.playerVo.uid),
        }),
      },
    },
  },
});
