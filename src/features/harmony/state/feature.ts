/*
 * Provides HarmonyManager as App.harmony, typed through Services, and adds HarmonyMsgProxy, which
 * fills it from the server's messages.
 */
import { defineFeature } from '#core/contributions';
import { HarmonyManager } from './HarmonyManager.ts';
import { HarmonyMsgProxy } from './HarmonyMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    harmony: HarmonyManager;
  }
}

export default defineFeature({
  services: { harmony: HarmonyManager },
  proxies: [HarmonyMsgProxy],
});
