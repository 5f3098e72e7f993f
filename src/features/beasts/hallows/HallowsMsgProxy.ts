/*
 * Ties three incoming messages to the records in App.hallows: one for the hallows themselves, one
 * for the lights and one for the skills. Each has its own event, and HALLOW_EVENTS holds all
 * three, so views that listen to that list follow any of them.
 */
import { App } from '#core/App';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

const { hallowUpgrade, hallowPartUp, hallowTotalUp } = Incoming.HallowsMsgProxy;

declare module '#core/net/bodies' {
  interface Bodies {
    [hallowUpgrade]: Partial<typeof App.hallows.selfData>;
    [hallowPartUp]: Partial<typeof App.hallows.partData>;
    [hallowTotalUp]: Partial<typeof App.hallows.skillData>;
  }
}

/**
 * The records are given as functions, so App.hallows is looked up when they are called and not
 * while this module loads.
 */
export class HallowsMsgProxy extends stateMessages({
  [hallowUpgrade]: { record: () => App.hallows.selfData, replace: true, event: GEvent.HALLOW_SELF },
  [hallowPartUp]: { record: () => App.hallows.partData, replace: true, event: GEvent.HALLOW_PART },
  [hallowTotalUp]: { record: () => App.hallows.skillData, replace: true, event: GEvent.HALLOW_TOTAL },
}) {}
