import { App } from '#core/App';
import { isSold } from './isSold.ts';

export const WxGameUtil = {
  /** Whether nothing that costs money may show on this device. `GEvent.HIDE_IN_IOS` tells that this has changed. */
  isHideInIOS: (): boolean => App.tavrelSDK.isHideInIos || !isSold(),
};
