import { App } from '#core/App';
import { MessageProxy } from '#core/net/MessageProxy';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import type { ChargeReply } from './TavrelSDKManager.ts';
import type { WanbaCharge } from './WanbaSDKManager.ts';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.ChargeMsgProxy.chargeReply]: ChargeReply & WanbaCharge;
  }
}

/** Orders go out by `PlayerMsgProxy.sendCreatCharge`; here the server hands over what the platform needs for them. */
export class ChargeMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hearSignal(Incoming.ChargeMsgProxy.chargeReply, (reply: ChargeReply & WanbaCharge = {}) => {
      const { tavrelSDK } = App;
      if (tavrelSDK.isWanba()) tavrelSDK.wanbaSDK.dealChargeInfo(reply);
      else tavrelSDK.dealChargeInfo(reply);
    });
  }
}

/** The rewarded videos of today, which come among other counts of the player. */
export class RewardedVideoMsgProxy extends stateMessages({
  [Incoming.PlayerMsgProxy.exorcismUpdate]: {
    record: () => App.tavrelSDK.rewardVideo,
    fields: { todayPlayNum: {} },
    event: { todayPlayNum: GEvent.VIDEO_AD_INFO },
  },
}) {}
