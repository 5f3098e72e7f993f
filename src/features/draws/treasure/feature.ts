/*
 * Hands the seasonal draws and their ranking activities to the game, with the four functions that
 * `rankingsOf` calls for prizes.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import {
  autumn,
  autumnAreas,
  autumnPlayers,
  mill,
  spring,
  springAreas,
  springPlayers,
} from './activities.ts';

export default defineFeature({
  activities: [autumn, spring, mill, autumnPlayers, autumnAreas, springPlayers, springAreas],
  // Each function reads its list anew at every call.
  funny: () => ({
    getYuanBaoPersonalRankFunny: () => App.funny.yuanBaoPersonalRank,
    getYuanBaoAreaRankFunny: () => App.funny.yuanBaoAreaRank,
    getXianYuPersonalRankFunny: () => App.funny.xianYuPersonalRank,
    getXianYuAreaRankFunny: () => App.funny.xianYuAreaRank,
  }),
});
