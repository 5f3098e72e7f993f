/*
 * Enters the hallows into the game: the manager as a service, the proxy for its messages, three
 * growths, the rules for red points, and a frame with a single tab. The declarations add the types
 * for App.hallows and for the rules, and have to agree with what is registered below.
 */
import { defineFeature } from '#core/contributions';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { HALLOW_EVENTS } from './events.ts';
import { hallowLights, hallowSkills, hallows } from './growth.ts';
import { HallowsManager } from './HallowsManager.ts';
import { HallowsMsgProxy } from './HallowsMsgProxy.ts';
import { hallowRules } from './rules.ts';

declare module '#core/App' {
  interface Services {
    hallows: HallowsManager;
  }
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkUpgradeRed(subType: number): boolean;
    checkHallowSkillRed(subType: number): boolean;
    checkHallowSmallRed(item: number): boolean;
  }
}

export default defineFeature({
  services: { hallows: HallowsManager },
  proxies: [HallowsMsgProxy],
  growth: { hallows, hallowLights, hallowSkills },
  rules: hallowRules,
  frames: { HallowsFrame: () => import('./HallowsFrame.ts') },
  tabs: {
    HallowsFrame: [
      {
        id: 'HallowsView',
        button: 'togBtn_1',
        label: 'hallows_title',
        // Imported on call, so the view is not loaded along with this definition.
        view: () => import('./HallowsView.ts'),
        dot: { rule: () => RedPointUtils.checkHallowsTogBtn(), events: HALLOW_EVENTS },
      },
    ],
  },
});
