/*
 * Registers the sweeps' service, proxy and popup; the popup's code is loaded on demand.
 */
import { defineFeature } from '#core/contributions';
import { RaidManager } from './RaidManager.ts';
import { RaidMsgProxy } from './RaidMsgProxy.ts';

/**
 * Gives App.raid its type.
 */
declare module '#core/App' {
  interface Services {
    raid: RaidManager;
  }
}

export default defineFeature({
  services: { raid: RaidManager },
  proxies: [RaidMsgProxy],
  popups: { RaidFrame: () => import('./RaidFrame.ts') },
});
