/*
 * Ties the duel's map type to its observer and tells the general duel code who fights, what the
 * bonuses are and how to report the end. Fighters come from App.cpArena, where sideOf(false) gives
 * the partners and sideOf(true) the rivals.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { ConfigConst } from '#core/tables/ConfigConst';
import { CpArenaMsgProxy } from '../arena/CpArenaMsgProxy.ts';
import { CP_ARENA_SCENE } from './scene.ts';

export default defineFeature({
  maps: {
    [CP_ARENA_SCENE]: {
      observer: () => import('./MapCpArenaObiter.ts'),
      exitText: 'exit_try',
      // Both couples have the edges for themselves.
      bars: ['MainToolBar', 'BottomToolsBar'],
      duel: {
        partners: () => App.cpArena.sideOf(false),
        rivals: () => App.cpArena.sideOf(true),
        // The server gets 1 for a victory and 0 for a defeat.
        over: (won) => CpArenaMsgProxy.sendCpArenaOver(won ? 1 : 0),
        wonText: () => App.cpArena.lastVictory,
        bonuses: () => App.config.getDataByName(ConfigConst.COUPLES_SPORT_BUFF) ?? [],
      },
    },
  },
});
