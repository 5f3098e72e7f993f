/*
 * Adds the lotus tab, its popups and its red point rule to the game. The views load on demand,
 * while parts.ts is imported for its effect alone: it registers the list items.
 */
import { defineFeature } from '#core/contributions';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { childTabs } from '../raising/childTabs.ts';
import { isGoodsBirthDue, isPaidBirthDue } from './bearing.ts';
import './parts.ts';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkCanChildBorn2RedPoint(): boolean;
  }
}

export default defineFeature({
  tabs: {
    [UIConst.CHILD_AGE]: [
      {
        ...childTabs.birth,
        view: () => import('./ChildBornView.ts'),
        dot: {
          // The tab lights up for either kind of birth, whereas the rule registered below asks
          // about jade alone.
          rule: () => isGoodsBirthDue() || isPaidBirthDue(),
          events: [...HELD_EVENTS, GEvent.CHILD_MASTER_INFO_UPDATE],
        },
      },
    ],
  },
  popups: {
    ChildBornBoxPopui: () => import('./ChildBornBoxPopui.ts'),
    ChildGivesPopui: () => import('./ChildGivesPopui.ts'),
    ChildNutritionPop: () => import('./ChildNutritionPop.ts'),
  },
  rules: { checkCanChildBorn2RedPoint: isPaidBirthDue },
});
