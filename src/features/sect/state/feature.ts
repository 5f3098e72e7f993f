/*
 * Registers the manager as the service martialArt, which the proxy reaches as App.martialArt, and
 * adds that proxy.
 */
import { defineFeature } from '#core/contributions';
import { MartialArtManager } from './MartialArtManager.ts';
import { MartialArtMsgProxy } from './MartialArtMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    martialArt: MartialArtManager;
  }
}

export default defineFeature({ services: { martialArt: MartialArtManager }, proxies: [MartialArtMsgProxy] });
