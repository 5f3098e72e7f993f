import { defineFeature } from '#core/contributions';
import { CpManager } from './CpManager.ts';
import { CpMsgProxy } from './CpMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    cp: CpManager;
  }
}

export default defineFeature({ services: { cp: CpManager }, proxies: [CpMsgProxy] });
