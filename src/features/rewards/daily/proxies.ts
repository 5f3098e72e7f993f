/*
 * Connects the two daily gifts to the network: an incoming message updates the gift's record and
 * raises its event, and sendRequest asks for the gift.
 */
import { App } from '#core/App';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.SentTreasureMsgProxy.sentTreasure]: Partial<typeof App.sentTreasure.state>;
  }
}

export class SentTreasureMsgProxy extends stateMessages({
  [Incoming.SentTreasureMsgProxy.sentTreasure]: {
    // A function, so App.sentTreasure is looked up when a message needs it and not while this
    // class is being defined.
    record: () => App.sentTreasure.state,
    event: GEvent.SENT_TREASURE,
  },
}) {
  static readonly sendRequest = request<[null]>(Outgoing.SentTreasureMsgProxy.sendRequest);
}

export class FuLiGuanMsgProxy extends stateMessages({
  [Incoming.FuLiGuanMsgProxy.fuLiGuan]: { record: () => App.fl.state, event: GEvent.FU_LI_GUAN },
}) {
  static readonly sendRequest = request<[null]>(Outgoing.FuLiGuanMsgProxy.sendRequest);
}
