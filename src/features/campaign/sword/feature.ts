/*
 * Ties the tower into the game: its tab with gates and dot, its map type and its red point rules.
 * Importing parts.ts registers the seat renderer as a side effect.
 */
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { CopyTab, copyTab } from '../hub/copyTab.ts';
import { checkSwordBigReward, checkSwordEnter, checkSwordPage, checkSwordWipe, swordGates } from './rules.ts';
import { SWORD_MAP } from './scene.ts';
import './parts.ts';

/**
 * Gives RedPointUtils the types of rules whose functions are handed over under the same names at
 * the end of defineFeature.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkSwordWipe(): boolean;
    checkSwordBigReward(): boolean;
    checkSwordEnter(): boolean;
  }
}

export default defineFeature({
  tabs: {
    [UIConst.CAMPAIGN]: [
      copyTab(CopyTab.SWORD, {
        id: 'SwordRaidsView',
        label: 'sword_tab',
        sign: 'sword-in-stone',
        gates: swordGates,
        view: () => import('./SwordRaidsView.ts'),
        dot: {
          // The change of fighting power counts too, because checkSwordEnter compares it with the
          // next floor.
          rule: () => RedPointUtils.checkSwordPage(),
          events: [GEvent.SWORD_RAIDS_INFO, GEvent.TOTAL_FIGHT_CHANGE],
        },
      }),
    ],
  },
  maps: {
    [SWORD_MAP]: {
      server: true,
      observer: () => import('#scene/observers/DungeonObiter'),
      exitText: 'exit_try',
      dungeon: { list: 'team' },
    },
  },
  rules: { checkSwordPage, checkSwordEnter, checkSwordWipe, checkSwordBigReward },
});
