import { App } from '#core/App';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

export class FamilyMsgProxy extends stateMessages({
  [Incoming.FamilyMsgProxy.familyInfoUpdate]: {
    record: () => App.family.info,
    event: GEvent.FAMILY_INFO_UPDATE,
  },
}) {}
