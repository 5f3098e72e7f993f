import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { ChannelDemandManager } from './ChannelDemandManager.ts';
import { ChargeMsgProxy, RewardedVideoMsgProxy } from './ChargeMsgProxy.ts';
import { QQHallMsgProxy } from './QQHallMsgProxy.ts';
import { TavrelSDKManager } from './TavrelSDKManager.ts';

declare module '#core/App' {
  interface Services {
    tavrelSDK: TavrelSDKManager;
    channeldemand: ChannelDemandManager;
  }
}

declare module '#core/text/textKeys' {
  interface TextKeys {
    platform_shared: 0;
    platform_computer: 0;
    money_word: 0;
    money_word_tolvane: 0;
  }
}

export default defineFeature({
  services: { tavrelSDK: TavrelSDKManager, channeldemand: ChannelDemandManager },
  proxies: [ChargeMsgProxy, RewardedVideoMsgProxy, QQHallMsgProxy],
  // The platform wants to know of the game before the player does anything.
  setup: () => void App.tavrelSDK,
});
