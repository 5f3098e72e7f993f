/*
 * Asks for the god-king ranking and picks its answer out of a message that other rankings share.
 * The data is stored in App.godKing before the event goes out, so listeners read the new state.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { ObjectUtil } from '#core/ObjectUtil';
import type { GeneralRank } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

import { GOD_KING } from './key.ts';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.GodKingRankMsgProxy.message109]: GeneralRank;
  }
}

/** The ranking of the god-king comes with those of all events, and is kept by itself. */
export class GodKingRankMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.GodKingRankMsgProxy.message109, this.__rankHandler);
  }

  static checkGodKingRankMsg(): void {
    App.socket.sendArgs(Outgoing.GodKingRankMsgProxy.message106, null, null, null, GOD_KING);
  }

  private __rankHandler(ranking: GeneralRank): void {
    if (ranking.rankType !== GOD_KING) return;
    // Fields missing from the answer keep their value: after `myrank` 4, an answer with `myscore`
    // alone leaves the 4.
    ObjectUtil.oto(ranking, App.godKing.rankData);
    DispatcherManager.dispatch(GEvent.GOD_KING_RANK, ranking.rankType);
  }
}
