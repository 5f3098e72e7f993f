/*
 * Ties the settings into the game: the two services, the proxy that hears the server, the
 * PlayerHead part for skins, and the frame, whose code is loaded only when it is asked for.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { registerPart } from '#engine';
import { PlayerHead } from './PlayerHead.ts';
import { PowerSaver } from './PowerSaver.ts';
import { SetCache } from './SetCache.ts';
import { SettingsMsgProxy } from './SettingsMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    setCache: SetCache;
    powerSaver: PowerSaver;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    PlayerHead: PlayerHead;
  }
}

registerPart('PlayerHead', PlayerHead);

export default defineFeature({
  services: { setCache: SetCache, powerSaver: PowerSaver },
  proxies: [SettingsMsgProxy],
  frames: { [UIConst.SETNAME]: () => import('./GameSetFrame.ts') },
  setup() {
    // The value is dropped: what counts is that PowerSaver is reached at setup, before anybody
    // opens the settings.
    PowerSaver.instance;
  },
});
