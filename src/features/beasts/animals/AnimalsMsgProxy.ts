/*
 * Ties two incoming messages to the records that App.animalsManager keeps, each with the event
 * that goes with it. The body types come from those same records.
 */
import { App } from '#core/App';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

const { message1100, animalsSkill } = Incoming.AnimalsMsgProxy;

/**
 * Partial, since a message may carry the keys of a single beast.
 */
declare module '#core/net/bodies' {
  interface Bodies {
    [message1100]: Partial<typeof App.animalsManager.upgData>;
    [animalsSkill]: Partial<typeof App.animalsManager.skillData>;
  }
}

export class AnimalsMsgProxy extends stateMessages({
  [message1100]: { record: () => App.animalsManager.upgData, event: GEvent.ANIMALS_UPGRADE },
  [animalsSkill]: { record: () => App.animalsManager.skillData, event: GEvent.ANIMALS_SKILL },
}) {}
