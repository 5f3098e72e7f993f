/*
 * Registers the souls with the game: their manager as a service, their message proxy, their
 * growths by name, and their frame, which is imported only when its loader is called.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { armourEvolution, armourParts, armourSuit, soulRings } from './growth/armour.ts';
import { force, forcePills, forceSkills, fusing } from './growth/force.ts';
import { guideSuits, soulGuides, soulUps, suitEvolutions } from './growth/guides.ts';
import { SoulManager } from './SoulManager.ts';
import { SoulMsgProxy } from './SoulMsgProxy.ts';

/**
 * Gives App.soul its type; the name has to match the key under services below.
 */
declare module '#core/App' {
  interface Services {
    soul: SoulManager;
  }
}

export default defineFeature({
  services: { soul: SoulManager },
  proxies: [SoulMsgProxy],
  growth: {
    soulFusing: fusing,
    soulForce: force,
    soulForcePills: forcePills,
    soulForceSkills: forceSkills,
    soulGuides,
    guideSuits,
    suitEvolutions,
    soulUps,
    armourParts,
    armourEvolution,
    armourSuit,
    soulRings,
  },
  frames: { [UIConst.SOUL]: () => import('./SoulFrame.ts') },
});
