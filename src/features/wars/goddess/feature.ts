/*
 * Declares what the feature adds to the game: its service, message proxy, three kinds of growth,
 * dot rules and one tab.
 */
import { defineFeature } from '#core/contributions';
import { switchOn } from '#core/gates/gates';
import { UIConst } from '#core/tables/UIConst';
import { GoddessWarManager } from './GoddessWarManager.ts';
import { GoddessWarMsgProxy } from './GoddessWarMsgProxy.ts';
import { goddesses, goddessPieces, goddessSkills } from './growth.ts';
import { GODDESS_EVENTS, goddessRules } from './rules.ts';

/**
 * Gives App.goddessWar its type; the object itself comes from services below.
 */
declare module '#core/App' {
  interface Services {
    goddessWar: GoddessWarManager;
  }
}

/**
 * These names must match the keys of goddessRules, which is checked against this interface.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkAllGoddessWarAllRedPoint(): boolean;
    checkGoddess(subType: number): boolean;
    checkGoddessEquip(subType: number): boolean;
    checkGoddessSkill(subType: number): boolean;
    checkGoddessWarAllRedPoint(subType: number): boolean;
  }
}

export default defineFeature({
  services: { goddessWar: GoddessWarManager },
  proxies: [GoddessWarMsgProxy],
  growth: { goddesses, goddessPieces, goddessSkills },
  rules: goddessRules,
  tabs: {
    [UIConst.FAIRYLAND]: [
      {
        id: 'GoddessWarView',
        index: 1,
        label: 'goddess_title',
        // The import runs when the function is called, so the view's code isn't loaded with the
        // feature.
        view: () => import('./GoddessWarView.ts'),
        // The same switch number stands in rules.ts, so tab and dots open together.
        gates: () => [switchOn(1129)],
        dot: { rule: goddessRules.checkAllGoddessWarAllRedPoint, events: GODDESS_EVENTS },
      },
    ],
  },
});
