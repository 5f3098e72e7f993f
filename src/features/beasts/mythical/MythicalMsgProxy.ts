/*
 * Ties two server messages to the level records of animals and parts in App.ma, each with the
 * event that views listen for, and offers the request that changes who goes along.
 */
import { App } from '#core/App';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const { mythicalUpg, message1161 } = Incoming.MythicalMsgProxy;

declare module '#core/net/bodies' {
  interface Bodies {
    [mythicalUpg]: Partial<typeof App.ma.upgData>;
    [message1161]: Partial<typeof App.ma.upgPartData>;
  }
}

/**
 * The records are given as functions, so App.ma is not read while this module loads.
 */
export class MythicalMsgProxy extends stateMessages({
  [mythicalUpg]: { record: () => App.ma.upgData, event: GEvent.MYTHICAL_UPG },
  [message1161]: { record: () => App.ma.upgPartData, event: GEvent.MYTHICAL_PART_UPG },
}) {
  static readonly requestGo = request<[op: number, slot?: number, animal?: number]>(
    Outgoing.MythicalMsgProxy.requestGo,
  );
}
