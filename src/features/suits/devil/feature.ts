/*
 * Registers the devil suit with the game: its two growths, its red point rules, its tab among the
 * suits and its popups.
 */
import { defineFeature } from '#core/contributions';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { suitTabs } from '../core/suitTabs.ts';
import { devilEvolution, devilGrades } from './growth.ts';
import { devilRules } from './rules.ts';

/**
 * Adds the names of three rules to the shared interface, so that devilRules can define them with
 * their types checked.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkDevilEvoItemRedpoint(subType: number): boolean;
    checkDevilEvoRedpoint(type: number): boolean;
    checkOnekeyDevilEvoRedpoint(): boolean;
  }
}

export default defineFeature({
  growth: { devilGrades, devilEvolution },
  rules: devilRules,
  tabs: {
    [UIConst.SUPER_SUIT]: [
      {
        ...suitTabs.devil,
        id: 'DevilSuitView',
        // Imported inside a function, so registering the feature doesn't load the view by itself.
        // The popups below do the same.
        view: () => import('./DevilSuitView.ts'),
        dot: {
          rule: anyRed('checkDevilUpgradeRedpoint', 'checkDevilEvoPageRedPoint'),
          events: [...HELD_EVENTS, GEvent.DEVILSUIT_GRADE_UPDATE, GEvent.DEVISUIT_EVO_UPDATE],
        },
      },
    ],
  },
  popups: {
    DevilSuitInfoPopui: () => import('./DevilSuitInfoPopui.ts'),
    DevilEvoSkillPopui: () => import('./DevilEvoSkillPopui.ts'),
  },
});
