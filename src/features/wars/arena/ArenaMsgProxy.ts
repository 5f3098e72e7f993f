import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GApp } from '#core/GApp';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RobotVO } from '#scene/fighters/RobotVO';
import {
  type ArenaNews,
  type CrossOp,
  DuelOp,
  type Result,
  RIVAL_FOUND,
  RIVAL_SWEPT,
  TOP_KNOWN,
} from './protocol.ts';

const { ArenaMsgProxy: In } = Incoming;
const { ArenaMsgProxy: Out } = Outgoing;

const duel = request<[op: DuelOp, value?: number]>(Out.message31039);

declare module '#core/net/bodies' {
  interface Bodies {
    [In.crossArenaInfo]: object;
    [In.arenaInfo]: Partial<typeof App.arena.arenaVo>;
    [In.message31059]: ArenaNews;
  }
}

export class ArenaMsgProxy extends stateMessages({
  [In.arenaInfo]: { record: () => App.arena.arenaVo, event: GEvent.ARENA_INFO },
}) {
  static readonly getArenaInfo = request(Out.getArenaInfo);
  static readonly crossArenaRequest = request<[op: CrossOp, value?: number]>(Out.crossArenaRequest);
  static readonly crossArenaCrossRank = request<[type: string]>(Out.crossArenaCrossRank);
  static readonly seasonRankLike = request<[uid: number | string]>(Out.seasonRankLike);

  static readonly challenge = (uid: number): void => duel(DuelOp.CHALLENGE, uid);
  static readonly sweep = (uid: number): void => duel(DuelOp.SWEEP, uid);
  static readonly newOpponents = (): void => duel(DuelOp.OPPONENTS);
  static readonly buyChallenge = (): void => duel(DuelOp.BUY);
  static readonly fought = (result: Result): void => duel(DuelOp.OVER, result);

  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.crossArenaInfo, (body: object) => {
      const { crossArenaVo: info } = App.arena;
      const { beaten } = info;
      this.oto(body, info);
      // Another fight is over, which no record tells yet.
      if (info.beaten !== beaten) info.recordInfo.utime = {};
      DispatcherManager.dispatch(GEvent.CROSS_ARENA_INFO);
      App.arena.promptByRound();
    });
    this.hear(In.message31059, this.__newsHandler);
  }

  private __newsHandler({ copy, sweep, found, records, rank, top }: ArenaNews): void {
    if (copy) App.campaign.addRobot(copy, RobotVO.arena);
    if (sweep) DispatcherManager.dispatch(RIVAL_SWEPT, sweep);
    if (found) DispatcherManager.dispatch(RIVAL_FOUND, found);
    if (records) {
      const { recordInfo } = App.arena.crossArenaVo;
      recordInfo.list[records.group] = records.list;
      recordInfo.utime[records.group] = GApp.timer;
      DispatcherManager.dispatch(GEvent.CROSS_ARENA_RECORD);
    }
    if (rank) {
      const record = { ...rank, rtime: GApp.timer };
      App.rank.add(record);
      DispatcherManager.dispatch(GEvent.RANK_UPDATE_DATA, record);
    }
    if (top) {
      App.arena.top = top;
      DispatcherManager.dispatch(TOP_KNOWN);
    }
  }
}
