/*
 * Registers the food service, messages, growths, red point rules and views with the core; the
 * views are imported inside functions, so their code loads only when one of them is called for.
 */
import { defineFeature } from '#core/contributions';
import { FoodManager } from './FoodManager.ts';
import { FoodMsgProxy } from './FoodMsgProxy.ts';
import { epicure, foods } from './food.ts';
import { foodRules } from './rules.ts';

declare module '#core/App' {
  interface Services {
    food: FoodManager;
  }
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkFoodAuto(): boolean;
  }
}

export default defineFeature({
  services: { food: FoodManager },
  proxies: [FoodMsgProxy],
  growth: { foods, epicure },
  rules: foodRules,
  frames: { FoodFrame: () => import('./FoodFrame.ts') },
  popups: { FoodUseView: () => import('./FoodUseView.ts') },
});
