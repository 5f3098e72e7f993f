import { page } from '#boot/tavrel';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { OpenUrlConst } from '#core/tables/OpenUrlConst';
import { ChannelDemandManager } from './ChannelDemandManager.ts';
import { ChargeMsgProxy, RewardedVideoMsgProxy } from './ChargeMsgProxy.ts';
import { QQHallMsgProxy } from './QQHallMsgProxy.ts';
import { reportShares } from './reportShares.ts';
import { TavrelSDKManager } from './TavrelSDKManager.ts';

declare module '#core/App' {
  interface Services {
    tavrelSDK: TavrelSDKManager;
    channeldemand: ChannelDemandManager;
  }
}

declare module '#boot/tavrel' {
  interface Configuration {
    /** Outside pages that some channels lead to. */
    links?: Partial<typeof OpenUrlConst>;
    /** The package of the game's own client, which a platform can look for on the player's device. */
    miniClient?: string;
  }
}

export default defineFeature({
  services: { tavrelSDK: TavrelSDKManager, channeldemand: ChannelDemandManager },
  proxies: [ChargeMsgProxy, RewardedVideoMsgProxy, QQHallMsgProxy],
  setup() {
    Object.assign(OpenUrlConst, page.tavrel_config?.links);
    // The platform wants to know of the game before the player does anything.
    void App.tavrelSDK;
    reportShares();
  },
});
