/*
 * Registers the encounters with the game: service, proxy, popup, map and red dot rule. The
 * declarations give `App.askFairy` and the rule their types, and the bare import runs the
 * registrations of the parts.
 */
import { defineFeature } from '#core/contributions';
import { AskFairyManager } from './AskFairyManager.ts';
import { AskFairyMsgProxy } from './AskFairyMsgProxy.ts';
import { CheckAskFairyRedPoint } from './dots.ts';
import { ASK_MAP } from './rules.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    askFairy: AskFairyManager;
  }
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    CheckAskFairyRedPoint(): boolean;
  }
}

/**
 * The frame and the map's observer are behind import functions, so their modules load on demand.
 */
export default defineFeature({
  services: { askFairy: AskFairyManager },
  proxies: [AskFairyMsgProxy],
  popups: { AskFairyFrame: () => import('./AskFairyFrame.ts') },
  maps: { [ASK_MAP]: { server: true, observer: () => import('./MapAskedObjiter.ts') } },
  rules: { CheckAskFairyRedPoint },
});
