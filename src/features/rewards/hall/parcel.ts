import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { Gift } from '#widgets/gifts/Gift';
import { RewardHallQevMsgProxy } from './RewardHallQevMsgProxy.ts';

/** The parcel of the day in the reduced hall. */
export const parcel: Gift = {
  preview: '631_2',
  isTaken: () => !App.rewardHallQev.getTodayState(),
  claim: RewardHallQevMsgProxy.sendRequest,
  events: [GEvent.SENT_TREASURE],
};
