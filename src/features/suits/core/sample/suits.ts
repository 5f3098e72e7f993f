import { Incoming } from '#core/tables/messages';
import { mirror } from '#server/defineWorld';
import { SuperSuitRecord } from '../SuperSuitRecord.ts';

/** The suits of a player at the server. */
export const suits = mirror('suits', Incoming.SuperSuitMsgProxy.devilsuitGradeUpdate, () => ({
  ...new SuperSuitRecord(),
}));
