import { defineFeature } from '#core/contributions';
import { ChildManager } from './ChildManager.ts';
import { ChildMsgProxy } from './ChildMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    child: ChildManager;
  }
}

export default defineFeature({ services: { child: ChildManager }, proxies: [ChildMsgProxy] });
