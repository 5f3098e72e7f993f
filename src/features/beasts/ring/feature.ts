/*
 * Registers the cloak ring with the game: its manager, message proxy, growths, red point rules,
 * frame and tabs. The declarations add the types that go with them, so that other code can reach
 * the manager through `App` and the rules through `RedPointUtils`.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { roleTabs } from '../../character/role/roleTabs.ts';
import { RING_EVENTS } from './events.ts';
import { cloakMeals, cloakSets, cloakStars, ringLevel } from './growth.ts';
import { LordOfRingManager } from './LordOfRingManager.ts';
import { LordOfRingMsgProxy } from './LordOfRingMsgProxy.ts';
import { ringRules } from './rules.ts';

declare module '#core/App' {
  interface Services {
    lordOfRingManager: LordOfRingManager;
  }
}

/**
 * Shared by the tab on the role screen and the one in the ring's own frame, so both follow the
 * same rule and events.
 */
const dot = { rule: () => RedPointUtils.lordOfRingTogRedPoint(), events: RING_EVENTS };

/**
 * Only the signatures stand here, and they have to agree with what `ringRules` brings.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    lordOfEatRedPoint(subType: number): boolean;
    lordOfItemRedPoint(subType: number): boolean;
    lordOfPartRedPoint(subType: number): boolean;
    lordOfRingTogRedPoint(): boolean;
    lordOfSkillActivate(subType: number): boolean;
    lordOfTotalRedPoint(subType: number): boolean;
    lordOfUpgBtnRedPoint(kind: 1): boolean;
  }
}

export default defineFeature({
  services: { lordOfRingManager: LordOfRingManager },
  proxies: [LordOfRingMsgProxy],
  growth: { ringLevel, cloakStars, cloakMeals, cloakSets },
  rules: ringRules,
  frames: { LordOfRingFrame: () => import('./LordOfRingFrame.ts') },
  tabs: {
    // The role screen comes back as the cloaks close.
    [UIConst.ROLE]: [
      {
        ...roleTabs.ring,
        id: 'LordOfRingTab',
        dot,
        opens: () => App.ui.openObiterClose('LordOfRingFrame', UIConst.ROLE),
      },
    ],
    LordOfRingFrame: [
      {
        id: 'LordOfRingView',
        button: 'lordOfRingBtn',
        label: 'cloaks_title',
        dot,
        // Loaded on demand; importing the view also runs the imports that register the parts it
        // draws with.
        view: () => import('./LordOfRingView.ts'),
      },
    ],
  },
});
