/*
 * Announces the garden to the program: its service, its proxy and its map. The import of parts.ts
 * is there only for its effect, the registration of the list row.
 */
import { defineFeature } from '#core/contributions';
import { LeisureManager } from './LeisureManager.ts';
import { LeisureMsgProxy } from './LeisureMsgProxy.ts';
import { GARDEN_MAP } from './rules.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    leisure: LeisureManager;
  }
}

export default defineFeature({
  services: { leisure: LeisureManager },
  proxies: [LeisureMsgProxy],
  maps: {
    [GARDEN_MAP]: {
      server: true,
      // A function, so the scene's code is loaded only when it is called.
      observer: () => import('./MapLeisureObiter.ts'),
      bars: ['MainToolBar', 'BottomToolsBar'],
    },
  },
});
