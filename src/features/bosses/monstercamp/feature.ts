/*
 * Registers the camps with the game: the service, the messages, the screens and their tabs, the
 * ways that lead here and the rules of the four kinds of map. Screens and map observers are given
 * as functions that import them, so their code is loaded when it is first asked for. Most
 * conditions and prices are functions as well, and so follow the state of the game at the time of
 * the call, not at registration.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { chapter, day, inFamily, waivable } from '#core/gates/gates';
import { type Gate, gate } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { calendarWay } from '#core/tasks/calendarWay';
import { gatedWay } from '#core/tasks/TaskHelp';
import type { MapRow } from '#scene/maps';
import { Work } from '../../goals/bounty/bounties.ts';
import { MonsterCampManager } from './MonsterCampManager.ts';
import { MonsterCampMsgProxy } from './MonsterCampMsgProxy.ts';
import { mountains } from './maps.ts';
import { Camp, CampTab, devilDay, devilRevival } from './rules.ts';
import { teamStrength } from './team.ts';

/**
 * Tells the type checker that App has a monsterCamp. The object itself comes from the services
 * entry below, and the name must be the same in both places.
 */
declare module '#core/App' {
  interface Services {
    monsterCamp: MonsterCampManager;
  }
}

/** Whoever isn't that far sees nothing of the mountains. */
const isKnown = (): Gate[] => [
  gate(waivable('getMonsterCampAct', chapter(StaticData.MONSTER_CAMP_OPEN_CHARTER)).test),
];

/**
 * Shared by the near and the far lairs, which differ from the common mountains in their observer
 * alone.
 */
const contested: MapRow = { ...mountains, observer: () => import('./map/MapMonsterPvpObiter.ts') };

export default defineFeature({
  services: { monsterCamp: MonsterCampManager },
  proxies: [MonsterCampMsgProxy],
  frames: { [UIConst.MONSTER_CAMP]: () => import('./MonsterCampFrame.ts') },
  popups: { MonsterDevilEnterPopui: () => import('./devil/MonsterDevilEnterPopui.ts') },
  tabs: {
    [UIConst.MONSTER_CAMP]: [
      {
        id: 'MonsterCampView',
        index: CampTab.INNER,
        label: 'camps_inner',
        view: () => import('./MonsterCampView.ts'),
        gates: isKnown,
      },
      {
        id: 'MonsterCampOuterView',
        index: CampTab.OUTER,
        label: 'camps_outer',
        view: () => import('./MonsterCampOuterView.ts'),
        gates: isKnown,
      },
      {
        id: 'MonsterDevilView',
        index: CampTab.DEVIL,
        label: 'camps_devil',
        view: () => import('./devil/MonsterDevilView.ts'),
        gates: isKnown,
      },
    ],
    // Whoever has come to the mines finds them in the place of the camps, and these behind a tab.
    [UIConst.DRAGON_CRAFT]: [
      {
        id: 'MonsterCampWay',
        index: 9,
        label: 'right_monster_camp',
        // This tab carries no view: choosing it leads over to the camps' own screen.
        opens: () => SwitchHelps.openMonsterCamp(),
        gates: isKnown,
      },
    ],
  },
  jumps: {
    // Names the outer tab, where the way from the mines leaves the choice of tab to
    // openMonsterCamp.
    [Work.CAMP]: () => SwitchHelps.openMonsterCamp(CampTab.OUTER),
    [calendarWay('devils')]: gatedWay(
      () => [chapter(StaticData.MONSTER_CAMP_OPEN_CHARTER, 'public065'), day(devilDay()), inFamily],
      () => SwitchHelps.openMonsterCamp(CampTab.DEVIL),
    ),
  },
  fightOffers: [
    {
      id: 6,
      order: 1,
      test: () => App.monsterCamp.checkAtkDevil(),
      go: () => App.monsterCamp.AutoAtkDevil(),
    },
  ],
  maps: {
    [Camp.TOGETHER]: {
      ...mountains,
      observer: () => import('./map/MapMonsterPveObiter.ts'),
      // Percents as thousandths.
      dungeon: {
        // A team strength of 15 percent becomes 150 thousandths. It is computed per call, so a
        // changed team counts from the next one.
        hurtAdd: () => 10 * teamStrength(),
        revival: () => ({ wait: 10, waiting: 'pboss27' }),
      },
    },
    [Camp.NEAR]: contested,
    [Camp.FAR]: contested,
    [Camp.DEVIL]: {
      ...mountains,
      observer: () => import('./map/MapMonsterDevilObiter.ts'),
      dungeon: {
        // Thirty seconds' wait where the shared lairs have ten, but with a price and a message for
        // reviving. The price is looked up anew for each call.
        revival: () => ({
          wait: 30,
          waiting: 'pboss27',
          price: devilRevival(),
          revive: MonsterCampMsgProxy.sendRevival,
        }),
      },
      contest: {
        ...mountains.contest,
        // The spread comes first, so these three replace what the common contest may hold under
        // the same names, and the rest of it stays. The owners are read through a function, which
        // finds the current dictionary even if the manager has put a new one in its place.
        belong: () => App.monsterCamp.devilBelongDic,
        changed: GEvent.MONSCAMP_DEVIL_BELONG_UPDATE,
        bossChosen: GEvent.DEVIL_BOSS_SELECTED,
      },
    },
  },
});
