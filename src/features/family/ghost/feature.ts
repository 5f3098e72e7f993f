/*
 * Ties the family boss into the program: its manager becomes App.familyGhost, and its proxy,
 * screen, popups, map and rules are registered. Screen, popups and observer are given as import
 * functions, whereas the parts are registered as soon as this module loads.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { UIConst } from '#core/tables/UIConst';
import { FamilyGhostManager } from './FamilyGhostManager.ts';
import { FamilyGhostMsgProxy } from './FamilyGhostMsgProxy.ts';
import { GHOST_MAP } from './scene.ts';
import './parts.ts';

/**
 * The name must match the key under `services` below.
 */
declare module '#core/App' {
  interface Services {
    familyGhost: FamilyGhostManager;
  }
}

/** The boss can be attacked, or called. */
function checkFamilyGhostRed(): boolean {
  const { info } = App.familyGhost;
  // With no attacks left there is no dot, even if the family could call a boss.
  if (!SwitchHelps.openFamilyBossFrame.isOpen() || !info.atk_count) return false;
  // A standing boss is enough; calling one takes both the points and the right to do so.
  return !!info.boss_id || (App.familyGhost.checkEnoughPoint() && App.family.isPower);
}

/** Holders of a privilege fight until their attacks are used up. */
function fightOn(): void {
  const { info } = App.familyGhost;
  // The test for the offer also passes when a boss can merely be called, so its presence is
  // checked here by itself.
  if (!info.boss_id) return;
  // Set before the screen opens, because the view reads it in its first drawing and starts the
  // wait for the attack there.
  info.autoState = true;
  SwitchHelps.openFamilyBossFrame(0);
}

export default defineFeature({
  services: { familyGhost: FamilyGhostManager },
  proxies: [FamilyGhostMsgProxy],
  frames: { [UIConst.MONSTER]: () => import('./FamilyGhostView.ts') },
  popups: {
    FamilyGhostAlertsPopUi: () => import('./FamilyGhostAlertsPopUi.ts'),
    FamilyGhostAtkRankPopui: () => import('./FamilyGhostAtkRankPopui.ts'),
    FamilyGhostInTipPopUi: () => import('./FamilyGhostInTipPopUi.ts'),
    FamilyGhostRankPopui: () => import('./FamilyGhostRankPopui.ts'),
  },
  maps: {
    [GHOST_MAP]: {
      server: true,
      warShip: true,
      observer: () => import('./MapFamilyGhostObiter.ts'),
      exitText: 'exit_try',
      bars: ['MainToolBar', 'BottomToolsBar'],
      dungeon: {
        list: 'team',
        // A function, so that the bonus is worked out from the info as it stands when asked for.
        hurtAdd: () => App.familyGhost.bonus,
        revival: () => ({ waiting: 'pboss27' }),
      },
    },
  },
  rules: { checkFamilyGhostRed },
  fightOffers: [{ id: 10, order: 5, test: checkFamilyGhostRed, go: fightOn }],
});
