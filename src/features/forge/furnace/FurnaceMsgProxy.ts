import { App } from '#core/App';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

export class FurnaceMsgProxy extends stateMessages({
  [Incoming.GoodsMsgProxy.furnaceUpdate]: { record: () => App.player, event: GEvent.FURNACE_UPDATE },
}) {}
