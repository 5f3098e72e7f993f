/*
 * Hooks the dark world into the game: its manager and message proxy, its tab among the camps, the
 * offer to fight, and the rules of its maps. The tab's view and the map observer are imported only
 * when asked for, and many values are functions, so that they read the manager at the moment of
 * the call. Falls and rises on the map are written to `lastDeadTime`, which floorGates reads to
 * decide on entry.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { darkBags } from './activity.ts';
import { DARK_FIGHT, DarkWorldManager } from './DarkWorldManager.ts';
import { DarkWorldMsgProxy } from './DarkWorldMsgProxy.ts';
import { DARK_TAB } from './entry.ts';
import './DarkPowerView.ts';
import { DARK_MAP, familyDamage } from './rules.ts';

declare module '#core/App' {
  interface Services {
    darkWorldManager: DarkWorldManager;
  }
}

export default defineFeature({
  services: { darkWorldManager: DarkWorldManager },
  proxies: [DarkWorldMsgProxy],
  activities: [darkBags],
  tabs: {
    [UIConst.MONSTER_CAMP]: [
      {
        id: 'DarkWorldView',
        index: DARK_TAB,
        label: 'dark_title',
        view: () => import('./DarkWorldView.ts'),
        gates: () => [gate(() => App.darkWorldManager.isDarkWorldOpen)],
      },
    ],
  },
  // Only offered as a boss comes back, not whenever one stands there.
  fightOffers: [
    {
      id: DARK_FIGHT,
      order: 7,
      test: () => false,
      go: () => App.darkWorldManager.AutoDarkWorldBoss(),
      // `autoBoss` holds the floor on offer; 0 takes the offer back.
      decline: () => {
        App.darkWorldManager.autoBoss = 0;
      },
    },
  ],
  maps: {
    [DARK_MAP]: {
      server: true,
      observer: () => import('./map/MapDarkWorldPvpObiter.ts'),
      bars: ['MainToolBar', 'BottomToolsBar'],
      dungeon: {
        hurtAdd: () => familyDamage(App.darkWorldManager.getFamilyPlayerCount()),
        revival() {
          // Only the first goods of the list set the price. If the list is empty, `price` is
          // undefined, and so are count and name.
          const [price] = goodsList(TemplateManager.getConfigValue(ConfigConst.SHADOW_REVIVE_COST));
          return {
            wait: Number(TemplateManager.getConfigValue(ConfigConst.SHADOW_CONSUME)) || 0,
            waiting: 'pboss27',
            price: price?.count,
            goods: price?.name,
            revive: () => DarkWorldMsgProxy.requestReborn(App.playerVo.uid),
          };
        },
      },
      sides: {
        events: {
          come: GEvent.DARK_PLAYER_IN,
          leave: GEvent.DARK_PLAYER_LEAVE,
          rise: GEvent.DARK_PLAYER_REBIRTH,
          fall: GEvent.DARK_PLAYER_DEAD,
          bosses: GEvent.DARK_BOSS_UPDATE,
          hit: GEvent.DARK_BOSS_HP_UPDATE,
        },
        // Starts the wait for the next entry: after a fall at second 1000 with a wait of 30,
        // floorGates still counts 20 at second 1010.
        fell: () => {
          App.darkWorldManager.lastDeadTime = App.clock.serverSecond;
        },
        // For floorGates 0 means no fall, so this wait ends at once.
        rose: () => {
          App.darkWorldManager.lastDeadTime = 0;
        },
      },
      contest: {
        belong: () => App.darkWorldManager.bossBelong,
        changed: GEvent.DARK_BOSS_BELONG,
        enemyChosen: GEvent.DARK_ATTACK_ENEMY,
        bossChosen: GEvent.DARK_SELECT_BOSS,
      },
    },
  },
});
