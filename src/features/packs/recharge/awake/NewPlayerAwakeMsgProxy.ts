/*
 * Keeps the client's record of taken promises in step with the server: the incoming message
 * carries a part of `App.np.awakeData`, and `requestAwake` asks for one promise.
 */
import { App } from '#core/App';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.NewPlayerAwakeMsgProxy.newPlayerAwake]: Partial<typeof App.np.awakeData>;
  }
}

export class NewPlayerAwakeMsgProxy extends stateMessages({
  [Incoming.NewPlayerAwakeMsgProxy.newPlayerAwake]: {
    // A function, so `App.np` is looked up when this is called, not when the module loads.
    record: () => App.np.awakeData,
    event: GEvent.NEW_PLAYER_AWAKE,
  },
}) {
  /** Places count from 1. */
  static readonly requestAwake = request<[zero: 0, place: number]>(
    Outgoing.NewPlayerAwakeMsgProxy.requestAwake,
  );
}
