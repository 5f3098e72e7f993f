/*
 * Decides whether the collection of complete suits is running, works out which of its boxes are
 * open, and carries the messages about them. Boxes taken are recorded in App.funny, where the
 * server's updates arrive and the popup and the red points read them through ownSteps.
 */
import { App } from '#core/App';
import { isopen } from '#core/gates/switches';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { COLLECTION, collectionSteps } from './suits.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** The boxes taken for complete suits, by their numbers. */
    suitCollectInfo: Record<string, number>;
  }
}

/** In the first days of a server complete suits are rewarded. */
export const isCollecting = () => DateUtil.getDayNumber2() <= StaticData.COMBIN_DAY && isopen(COLLECTION);

/**
 * Worked out anew from the suits and the boxes taken on each call, so nothing has to be kept in
 * step.
 */
export const ownSteps = () => collectionSteps(App.player.suitInfo, App.funny.suitCollectInfo);

declare module '#core/net/bodies' {
  interface Bodies {
    /**
     * Partial, since an update may name just the boxes that changed.
     */
    [Incoming.PlayerMsgProxy.suitCollectUpdate]: Partial<typeof App.funny.suitCollectInfo>;
  }
}

export class SuitMsgProxy extends stateMessages({
  [Incoming.PlayerMsgProxy.suitCollectUpdate]: {
    record: () => App.funny.suitCollectInfo,
    event: GEvent.SUIT_COLLECT_UPDATE,
  },
}) {
  /**
   * Takes the number of the box, counted from 1, not its index in the bar.
   */
  static readonly sendSuitReward = request<[box: number]>(Outgoing.PlayerMsgProxy.sendSuitReward);
}
