/*
 * Hooks the gold rat into the game: its service, message proxy, screens, map rules and red point.
 * Screens and the map observer are imported when asked for, while the list rows are registered at
 * once through the parts import.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isopen } from '#core/gates/switches';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { magnified } from '#scene/battle/magnified';
import { hasReward } from './damageRewards.ts';
import { GoldRatMaganer } from './GoldRatMaganer.ts';
import { GoldRatMsgProxy } from './GoldRatMsgProxy.ts';
import { HAMMER, RAT_MAP, RAT_SWITCH } from './scene.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    goldRat: GoldRatMaganer;
  }
}

/** The rat can be challenged, or a damage reward be claimed. */
function checkGoldRatRedPoint(): boolean {
  // These conditions hold for both reasons below, so an unclaimed reward shows no point to a
  // player without a family.
  const mayCome =
    isopen(RAT_SWITCH) &&
    App.family.info.isJoin &&
    App.playerVo.chapter >= StaticData.FAMILY_ON_PLAYER_CHATER;
  // A reward counts even on a day without the rat, or when no tries are left.
  return mayCome && ((App.goldRat.checkOpen() && App.goldRat.count > 0) || hasReward());
}

export default defineFeature({
  services: { goldRat: GoldRatMaganer },
  proxies: [GoldRatMsgProxy],
  frames: { [UIConst.GOLD_RAT]: () => import('./GoldRatFrame.ts') },
  popups: {
    GoldRatOverPopUi: () => import('./GoldRatOverPopUi.ts'),
    GoldRatRewardPopUi: () => import('./GoldRatRewardPopUi.ts'),
  },
  maps: {
    [RAT_MAP]: {
      server: true,
      observer: () => import('./MapGoldRatObiter.ts'),
      exitText: 'exit_try',
      bars: ['MainToolBar', 'BottomToolsBar'],
      damageRules: [magnified(HAMMER)],
      dungeon: { revival: () => ({ waiting: 'pboss27' }) },
    },
  },
  rules: { checkGoldRatRedPoint },
});
