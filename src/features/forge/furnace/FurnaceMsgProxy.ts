/*
 * Ties the furnace update message to the App.player record and the FURNACE_UPDATE event, where its
 * body may carry just some of the record's fields.
 */
import { App } from '#core/App';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.GoodsMsgProxy.furnaceUpdate]: Partial<typeof App.player>;
  }
}

export class FurnaceMsgProxy extends stateMessages({
  [Incoming.GoodsMsgProxy.furnaceUpdate]: { record: () => App.player, event: GEvent.FURNACE_UPDATE },
}) {}
