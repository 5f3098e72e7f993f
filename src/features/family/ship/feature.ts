/*
 * Registers the ship feature with the game: its service, its message proxy, two frames, two tabs,
 * the pop-ups, the way in from the calendar and the red dot rules. The screens are named here but
 * loaded through import() when they are asked for, so they do not weigh on the start. The manager
 * and the proxy are imported directly.
 */
import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { calendarWay } from '#core/tasks/calendarWay';
import { gatedWay } from '#core/tasks/TaskHelp';
import { anyRed } from '#redpoint/anyRed';
import { BattleshipManager } from './BattleshipManager.ts';
import { BattleshipMsgProxy } from './BattleshipMsgProxy.ts';
import { shipRules } from './dots.ts';

/**
 * Gives App.battleahip its type. The name has to match the key under services below, or the type
 * would promise a service that is not registered.
 */
declare module '#core/App' {
  interface Services {
    battleahip: BattleshipManager;
  }
}

/**
 * shipRules in dots.ts is checked against this interface, so a new rule needs its name declared
 * before it compiles there.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkWarShipActivePoint(): boolean;
    checkWarShipAwardPoint(): boolean;
    checkWarShipStorePoint(): boolean;
    checkWarShipUpgradePoint(): boolean;
    checkWarShipWeekPoint(): boolean;
  }
}

/**
 * The jump for 'ship' belongs to the calendar entry of that name in content.ts.
 */
export default defineFeature({
  jumps: {
    [calendarWay('ship')]: gatedWay(
      () => SwitchHelps.openBattleshipFrame.gates(0),
      () => SwitchHelps.openBattleshipFrame(1),
    ),
  },
  services: { battleahip: BattleshipManager },
  proxies: [BattleshipMsgProxy],
  frames: {
    [UIConst.BATTLESHIP]: () => import('./BattleshipFrame.ts'),
    [UIConst.BATTLESHIP_COMBAT]: () => import('./BattleshipCombatFrame.ts'),
  },
  tabs: {
    [UIConst.BATTLESHIP]: [
      {
        id: 'FamilyWarShipView',
        label: 'ship_tab',
        view: () => import('./FamilyWarShipView.ts'),
        dot: {
          rule: anyRed('checkWarShipPoint'),
          events: [GEvent.FAMILY_WAR_SHIP_INFO, GEvent.BATTLE_SHIP_AWARD, GEvent.GOODS_UPDATE],
        },
      },
      {
        id: 'BattleshipView',
        label: 'battleship1',
        view: () => import('./BattleshipView.ts'),
        dot: {
          rule: anyRed('checkBattleshipRed'),
          events: [GEvent.BATTLESHIP_UPDATE, GEvent.FAMILY_WAR_SHIP_INFO],
        },
      },
    ],
  },
  popups: {
    // Pop-ups are opened by these names as plain strings, for instance by popupByName in
    // FamilyWarShipUpgradeView, so renaming one means changing its callers too.
    BattleshipEndPopUi: () => import('./BattleshipEndPopUi.ts'),
    BattleshipReportPopUi: () => import('./BattleshipReportPopUi.ts'),
    FamilyWarShipAttrPop: () => import('./FamilyWarShipAttrPop.ts'),
    FamilyWarShipBigSkillPop: () => import('./FamilyWarShipBigSkillPop.ts'),
    FamilyWarShipSeatPop: () => import('./FamilyWarShipSeatPop.ts'),
    FamilyWarShipTrophyPop: () => import('./FamilyWarShipTrophyPop.ts'),
    FamilyWarShipWeekPop: () => import('./FamilyWarShipWeekPop.ts'),
  },
  rules: shipRules,
});
