/*
 * Speaks with the server about rankings. The static methods only send a question; the answer comes
 * later through one of two handlers, which stamp it with its time, keep it in `App.rank` and then
 * raise an event. Views therefore listen for the event instead of waiting for a result.
 */
import { App } from '../App.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { GApp } from '../GApp.ts';
import { stateMessages } from '../net/stateMessages.ts';
import { GEvent } from '../tables/GEvent.ts';
import { Incoming, Outgoing } from '../tables/messages.ts';
import { RankType } from '../tables/RankType.ts';
import type { AchievementRank, FamilyRank, GeneralRank, RankKey, RankListVO } from './records.ts';

const { RankMsgProxy: In } = Incoming;
const { RankMsgProxy: Out } = Outgoing;

/** Rankings of families, not of players. */
const FAMILIES: readonly string[] = [RankType.family_total_rank, RankType.family_week_rank];

declare module '#core/net/bodies' {
  interface Bodies {
    [In.generalRankUpdate]: GeneralRank;
    [In.rankUpdateData]: RankListVO | FamilyRank;
  }
}

export class RankMsgProxy extends stateMessages({}) {
  protected override addEvent(): void {
    this.hear(In.rankUpdateData, this.__rankUpdateDataHandler);
    this.hear(In.generalRankUpdate, this.__generalRankUpdateHandler);
  }

  /** Each ranking answers in its own way; the events name it. */
  static getRankList(type: RankKey): void {
    App.socket.sendArgs(Out.getRankList, type);
  }

  /**
   * Without a number the server takes page 1. Pages matter only to rankings that a feature tells
   * in pages; others come as for `getRankList`.
   */
  static sendRankList(type: RankKey, number?: number): void {
    App.socket.sendArgs(Out.sendRankList, type, number);
  }

  static sendGeneralRank(type: RankKey): void {
    // The server reads the type from the fourth place, so the three before it must be filled.
    App.socket.sendArgs(Out.sendGeneralRank, null, null, null, type);
  }

  static sendGeneralRankSoringTwo(activity: number, type: RankKey): void {
    App.socket.sendArgs(Out.sendGeneralRankSoringTwo, String(activity), type);
  }

  static sendTreasureHeavenRank(): void {
    App.socket.sendArgs(Out.sendTreasureHeavenRank);
  }

  private __rankUpdateDataHandler(body: RankListVO | FamilyRank): void {
    // `askRank` reckons the age of a list from `rtime`; without it the list would count as
    // missing.
    const record = { ...body, rtime: GApp.timer };
    if (FAMILIES.includes(body.type)) {
      App.rank.addFamilyRank(record as FamilyRank);
      DispatcherManager.dispatch(GEvent.FAMILY_TOTAL_RANK_UPDATE, record);
    } else {
      // Achievements are kept apart but share the event below, which is why `askRank` looks in
      // both places.
      if (body.type === RankType.achievement_rank) App.rank.addAchievementRank(record as AchievementRank);
      else App.rank.add(record as RankListVO);
      DispatcherManager.dispatch(GEvent.RANK_UPDATE_DATA, record);
    }
  }

  private __generalRankUpdateHandler(body: GeneralRank): void {
    App.rank.addGeneralRank({ ...body, rtime: GApp.timer, utime: App.clock.serverSecond });
    // Only the type is told, so a listener reads the record from `App.rank`, which must hold it by
    // now.
    DispatcherManager.dispatch(GEvent.GENERAL_RANK_UPDATE, body.rankType);
  }
}
