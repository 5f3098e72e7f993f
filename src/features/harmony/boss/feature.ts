/*
 * Ties the boss into the client: its frames, tabs, popup, map settings and the rule behind the red
 * dot. Views are loaded through import functions, so their code is fetched when asked for, whereas
 * parts.ts is imported at once for its registrations. The same check serves the tab's dot and the
 * rule offered to other features.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { magnified } from '#scene/battle/magnified';
import { HARMONY_MAP, MIGHT } from './rules.ts';
import { isBossDue, isStageDue } from './stages.ts';
import './parts.ts';

/** The boss can be fought, or a stage of damage be claimed. */
const checkHarmonyBoss = (): boolean =>
  !!App.harmony.bossInfo && App.harmony.checkHarmonyBtn() && (isStageDue() || isBossDue());

/**
 * Names the changes after which the dot's rule is worth asking again; a new condition in
 * checkHarmonyBoss may need its own event here.
 */
const events = [GEvent.FLASH_UP, GEvent.HARMONY_BOSS_UPDATE, GEvent.HARMONY_BOX_STATE_UPDATE];

/**
 * The map's damage rule takes the same MIGHT that the server's room uses, which keeps both sides
 * on one factor of 5000.
 */
export default defineFeature({
  frames: {
    [UIConst.HARMONY_BOSS]: () => import('./HarmonyBossFrame.ts'),
    [UIConst.HARMONY_BOSS_RANK]: () => import('./HarmonyBossRankFrame.ts'),
  },
  popups: { HarmonyBossStageFrame: () => import('./HarmonyBossStageFrame.ts') },
  tabs: {
    [UIConst.HARMONY_BOSS]: [
      {
        id: 'HarmonyBossView',
        button: 'mainBtn',
        label: 'harmony_tab',
        view: () => import('./HarmonyBossView.ts'),
        dot: { rule: checkHarmonyBoss, events },
      },
    ],
    [UIConst.HARMONY_BOSS_RANK]: [
      {
        id: 'HarmonyFamilyRankView',
        button: 'familyBtn',
        label: 'harmony_families',
        // Both rankings live in one module as named exports, so the loader picks the class itself
        // instead of handing over the module.
        view: async () => (await import('./HarmonyBossRankView.ts')).HarmonyFamilyRankView,
      },
      {
        id: 'HarmonyBossRankView',
        button: 'personBtn',
        label: 'harmony_persons',
        view: async () => (await import('./HarmonyBossRankView.ts')).HarmonyBossRankView,
      },
    ],
  },
  maps: {
    [HARMONY_MAP]: {
      server: true,
      harmony: true,
      observer: () => import('./MapHarmonyBossObiter.ts'),
      exitText: 'exit_try',
      bars: ['MainToolBar', 'BottomToolsBar'],
      damageRules: [magnified(MIGHT)],
      dungeon: { revival: () => ({ waiting: 'pboss27' }) },
    },
  },
  rules: { checkHarmonyBoss },
});
