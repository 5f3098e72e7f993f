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
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    PlayerHead: PlayerHead;
  }
}

declare module '#core/text/textKeys' {
  interface TextKeys {
    settings_looks: 0;
    settings_rename: 0;
    settings_sex: 0;
    settings_man: 0;
    settings_woman: 0;
    settings_effects: 0;
    settings_emblem: 0;
    settings_auto: 0;
    settings_rest: 0;
    settings_teams: 0;
    settings_bulletin: 0;
    settings_news: 0;
  }
}

registerPart('PlayerHead', PlayerHead);

export default defineFeature({
  services: { setCache: SetCache },
  proxies: [SettingsMsgProxy],
  frames: { [UIConst.SETNAME]: async () => (await import('./GameSetFrame.ts')).GameSetFrame },
  setup() {
    PowerSaver.instance;
  },
});
