/*
 * Registers the beasts with the program: their manager, message proxy, two growths, red point
 * rules and windows. The windows are imported only when their loaders run, while the rest loads
 * with this module.
 */
import { defineFeature } from '#core/contributions';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import { AnimalsManager } from './AnimalsManager.ts';
import { AnimalsMsgProxy } from './AnimalsMsgProxy.ts';
import { beastSkills, divineBeasts } from './growth.ts';
import { beastRules } from './rules.ts';

declare module '#core/App' {
  interface Services {
    animalsManager: AnimalsManager;
  }
}

/**
 * These signatures must fit the functions in beastRules, which take a beast's number and a skill's
 * number.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkAnimalsSkillRedPoint(beast: number, skill: number): boolean;
    checkAnimalsUpgRedPoint(subType: number): boolean;
  }
}

export default defineFeature({
  services: { animalsManager: AnimalsManager },
  proxies: [AnimalsMsgProxy],
  growth: { divineBeasts, beastSkills },
  rules: beastRules,
  frames: { [UIConst.ANIMALS]: () => import('./AnimalsView.ts') },
  popups: { AnimalsShowPopui: () => import('./AnimalsShowPopui.ts') },
  itemShows: { [MasterType.BEAST]: 'AnimalsShowPopui' },
});
