/*
 * Takes the server's `archeryInfo` message into `App.funny.archeryInfo` and raises the event on
 * which the range renews its count. The body is partial, so fields may be left out.
 */
import { App } from '#core/App';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.FunnyMsgProxy.archeryInfo]: Partial<typeof App.funny.archeryInfo>;
  }
}

export class ArcheryMsgProxy extends stateMessages({
  [Incoming.FunnyMsgProxy.archeryInfo]: {
    record: () => App.funny.archeryInfo,
    event: GEvent.ARCHERY_INFO_UPDATA,
  },
}) {}
