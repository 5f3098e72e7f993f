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

declare module '#core/text/textKeys' {
  interface TextKeys {
    indulge_verify: 0;
  }
}

export default defineFeature({
  services: { indulge: IndulgeManager, timeLimit: TimeLimit },
  proxies: [IndulgeMsgProxy],
  ways: { openAuthenOther: () => void App.indulge.openAuthen() },
});
