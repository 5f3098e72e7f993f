import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { Outgoing } from '#core/tables/messages';

export class CpMsgProxy extends MessageProxy {
  /** Asks for what another player lets others see. It comes into `App.chat.playerInfoList`. */
  static readonly sendAskForOthersInfo = request<[uid: number | string]>(
    Outgoing.CpMsgProxy.sendAskForOthersInfo,
  );
}
