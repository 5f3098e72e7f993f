/*
 * Contributes two services, a message proxy and a way in to the game. The service names must match
 * those merged into `Services`, which type `App.indulge`.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { IndulgeManager, TimeLimit } from './IndulgeManager.ts';
import { IndulgeMsgProxy } from './IndulgeMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    indulge: IndulgeManager;
    timeLimit: TimeLimit;
  }
}

export default defineFeature({
  services: { indulge: IndulgeManager, timeLimit: TimeLimit },
  proxies: [IndulgeMsgProxy],
  ways: { openAuthenOther: () => void App.indulge.openAuthen() },
});
