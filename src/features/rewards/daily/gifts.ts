/*
 * Describes the two daily gifts for the shared gift widgets.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { Gift } from '#widgets/gifts/Gift';
import { FuLiGuanMsgProxy, SentTreasureMsgProxy } from './proxies.ts';

export const sentTreasure: Gift = {
  preview: '631_2',
  // Until the server's record arrives get is undefined, so the gift counts as taken and isn't
  // offered.
  isTaken: () => !App.sentTreasure.getTodayState(),
  claim: () => SentTreasureMsgProxy.sendRequest(null),
  events: [GEvent.SENT_TREASURE],
};

export const welfare: Gift = {
  preview: '631_3',
  isTaken: () => !App.fl.getTodayState(),
  claim: () => FuLiGuanMsgProxy.sendRequest(null),
  events: [GEvent.FU_LI_GUAN],
};
