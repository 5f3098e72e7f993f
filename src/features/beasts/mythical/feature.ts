/*
 * Registers the feature with the game: its service, message proxy, growth lines, dot rules and
 * view. The two declarations only add types; the object at the end does the work.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { mythicalAnimals, mythicalParts } from './growth.ts';
import { MythicalManager } from './MythicalManager.ts';
import { MythicalMsgProxy } from './MythicalMsgProxy.ts';
import { mythicalRules } from './rules.ts';

declare module '#core/App' {
  interface Services {
    ma: MythicalManager;
  }
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkMaPartRed(subType: number): boolean;
    checkMaTopRed(subType: number): boolean;
  }
}

/**
 * The view sits behind an import() in a function, so its module is not loaded by registering it.
 */
export default defineFeature({
  services: { ma: MythicalManager },
  proxies: [MythicalMsgProxy],
  growth: { mythicalAnimals, mythicalParts },
  rules: mythicalRules,
  goodsHomes: { 3988: UIConst.MYTHICAL_ANI },
  frames: { [UIConst.MYTHICAL_ANI]: () => import('./MythicalAniView.ts') },
});
