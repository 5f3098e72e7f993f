/*
 * Contributes the family manager, as a service, and its message proxy.
 */
import { defineFeature } from '#core/contributions';
import { FamilyManager } from './FamilyManager.ts';
import { FamilyMsgProxy } from './FamilyMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    /**
     * Types `App.family`, so the key must match the one in `services` below.
     */
    family: FamilyManager;
  }
}

export default defineFeature({ services: { family: FamilyManager }, proxies: [FamilyMsgProxy] });
