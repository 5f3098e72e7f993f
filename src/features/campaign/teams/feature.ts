/*
 * Registers `TeamManager` as `App.team`, with its type, and `TeamMsgProxy` as the proxy that keeps
 * it current.
 */
import { defineFeature } from '#core/contributions';
import { TeamManager } from './TeamManager.ts';
import { TeamMsgProxy } from './TeamMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    team: TeamManager;
  }
}

export default defineFeature({
  services: { team: TeamManager },
  proxies: [TeamMsgProxy],
});
