/*
 * Ties one incoming message to two records of `App.spirit`, the grades of pieces and of suits,
 * each with its own event for the views to redraw by.
 */
import { App } from '#core/App';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

/** Hears what the spirits wear. */
export class SpiritMsgProxy extends stateMessages({
  [Incoming.ImmortalMsgProxy.spiriEquipActivate]: {
    record: () => App.spirit,
    fields: { equipDict: {}, suitDict: {} },
    event: { equipDict: GEvent.SPIRI_EQUIP_ACTIVATE, suitDict: GEvent.SPIRI_SUIT_ACTIVATE },
  },
}) {}
