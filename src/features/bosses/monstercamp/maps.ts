/*
 * Holds the settings that the maps of the camps share: their bars, the events by which the scene
 * reports who comes, leaves and falls, and where a contest finds its owners and families.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { MapRow } from '#scene/maps';

/** What all maps of the camps have. */
export const mountains = {
  server: true,
  bars: ['MainToolBar', 'BottomToolsBar'],
  dungeon: { revival: () => ({ waiting: 'pboss27' }) },
  sides: {
    pause: 1000,
    events: {
      come: GEvent.MONSTER_CAMP_IN,
      leave: GEvent.MONSTER_CAMP_LEAVE,
      rise: GEvent.MONSTER_CAMP_PLAYER,
      fall: GEvent.MONSTER_CAMP_PLAYER,
      bosses: GEvent.MONSCAMP_BOSS_UPDATE,
      hit: GEvent.MONSCAMP_HP_UPDATE,
    },
  },
  contest: {
    // A function, so that the owners are looked up when asked for and not when this module loads.
    belong: () => App.monsterCamp.bossBelongDic,
    changed: GEvent.MONSCAMP_BELONG_UPDATE,
    enemyChosen: GEvent.MONSTER_CAMP_ENEMY_SELCT,
    bossChosen: GEvent.PALACE_BOSS_SELECTED,
    families: () => App.monsterCamp.pvpFamilyCountDict,
  },
} satisfies MapRow;
