/*
 * Declares where two server messages about the blue diamond are kept and which event belongs to
 * each, and offers the two requests for awards.
 */
import { App } from '#core/App';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const { QQHallMsgProxy: In } = Incoming;
const { QQHallMsgProxy: Out } = Outgoing;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.blueDiamondInfo]: { bluegrade: number; bluetype: number };
  }
}

export class QQHallMsgProxy extends stateMessages({
  [In.blueDiamondInfo]: {
    // A function, because `TavrelSDKManager.init` creates `qqhallSDK` only after this module has
    // loaded.
    record: () => App.tavrelSDK.qqhallSDK.blueInfo,
    fields: { bluegrade: {}, bluetype: {}, validtime: {} },
    event: GEvent.BLUE_DIAMOND_INFO,
  },
  [In.blueDiamondAward]: {
    // The names on the right are fields of `QQHallSDKManager`: `qqstatus` belongs to `growBit`.
    record: () => App.tavrelSDK.qqhallSDK,
    fields: { rv: 'rvBit', gv: 'gvBit', av: 'avBit', qqstatus: 'growBit' },
    event: GEvent.BLUE_DIAMOND_AWARD,
  },
}) {
  static readonly getQQhallGrowAward = request<[empty: null, index: number]>(Out.getQQhallGrowAward);
  /** The gift of new players (1), or of a grade (3) by its index. */
  static readonly getBlueDiamondAward = request<[kind: number, index?: number]>(Out.getBlueDiamondAward);
}
