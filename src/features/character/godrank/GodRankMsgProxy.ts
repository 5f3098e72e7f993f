/*
 * Turns the server's list of god ranks into the single count that the rest of the client reads,
 * and sends the wish to ascend. The count is stored before the event goes out, because
 * GodRankFrame reads it while handling that event.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';

/** By rank: 1 for each that is reached. */
type Ranks = Record<string, number | null | undefined>;

const send = request<[1, 1, 0, rank: number]>(Outgoing.GodRankMsgProxy.sendActGodRank);

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.GodRankMsgProxy.godRankUpdate]: Ranks;
  }
}

export class GodRankMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.GodRankMsgProxy.godRankUpdate, this.__godRankHandler);
  }

  /** The ranks count, whichever they are. */
  private __godRankHandler(ranks: Ranks): void {
    // Ranks that are absent or null count as 0: g_0 and g_1 at 1 with g_2 null give 2.
    const known = Array.from({ length: StaticData.GOD_RANK_GRADE }, (_, rank) => ranks[`g_${rank}`] ?? 0);
    App.godRank.info.currPro = known.reduce((sum, reached) => sum + reached, 0);
    DispatcherManager.dispatch(GEvent.GOD_RANK_UPDATE);
  }

  /** Ascends to a rank, counted from 0. */
  static sendActGodRank(rank: number): void {
    send(1, 1, 0, rank);
  }
}
