/*
 * Carries the arena's messages between the server and App.cpArena. Plain state goes through
 * stateMessages; codes, fighters and ranking pages have handlers of their own, which store first
 * and then dispatch or enter the map. A fight begins with an emptied list of fighters, which the
 * server's messages fill until one of them says that it is the end.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GApp } from '#core/GApp';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { ObjectUtil } from '#core/ObjectUtil';
import type { RankVO } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { type RobotMessage, robotOf } from '#scene/fighters/robotOf';
import { CpRankListVo, CpRankVo } from './records.ts';
import type { Op } from './rules.ts';

const { CpArenaMsgProxy: In } = Incoming;
const { CpArenaMsgProxy: Out } = Outgoing;

const sendFight = request<[none: null, rivals: number]>(Out.sendCpArenaFight);
const sendOver = request<[none: null, result: 0 | 1]>(Out.sendCpArenaOver);

/**
 * One fight may be told in several messages; their fighters add up in roleList.
 */
export interface Fighters {
  /** An r in the key tells those of the other side. */
  player?: Record<string, RobotMessage>;
  /** All are there. */
  end?: boolean | number;
}

/**
 * A page brings either rank, a list of places, or d1 and d2, the two of one couple.
 */
export interface RankPage {
  type: string;
  score?: number;
  myrank?: number;
  rank?: readonly Partial<CpRankVo>[];
  d1?: Partial<RankVO>;
  d2?: Partial<RankVO>;
  tk?: Record<string, number>;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [In.message1092]: Fighters;
    [In.cpRankUpdateData]: RankPage;
    [In.cpArenaCodeUpdate]: { code?: number };
    [In.cpArenaInfoUpdate]: Partial<typeof App.cpArena.info>;
    [In.cpArenaListUpdate]: Partial<typeof App.cpArena.cpDict>;
  }
}

export class CpArenaMsgProxy extends stateMessages({
  [In.cpArenaInfoUpdate]: { record: () => App.cpArena.info, event: GEvent.CP_ARENA_INFO_UPDATE },
  [In.cpArenaListUpdate]: { record: () => App.cpArena.cpDict, event: GEvent.CP_ARENA_LIST_UPDATE },
}) {
  static readonly sendCpArenaOp = request<[op: Op]>(Out.sendCpArenaOp);

  /** Challenges a couple. Fighters of a fight that never began stay away from this one. */
  static sendCpArenaFight(target: number): void {
    App.cpArena.roleList = [];
    // With gcs at 0 lastVictory is empty, so the outcome of an earlier fight is not shown for this
    // one.
    Object.assign(App.cpArena.info, { gp: 0, gcs: 0 });
    sendFight(null, target);
  }

  /** How the fight has ended: 1 for a victory. */
  static sendCpArenaOver(result: 0 | 1): void {
    sendOver(null, result);
  }

  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.cpArenaCodeUpdate, this.__codeHandler);
    this.hear(In.message1092, this.__fightersHandler);
    this.hear(In.cpRankUpdateData, this.__rankHandler);
  }

  private __codeHandler({ code = 0 }: { code?: number }): void {
    // Stored before the event, so that listeners read the new code. A message without a code
    // counts as 0, which means success.
    App.cpArena.code = code;
    DispatcherManager.dispatch(GEvent.CP_ARENA_CODE_UPDATE);
  }

  private __fightersHandler({ player, end }: Fighters): void {
    // A message without fighters is dropped as a whole, its end included.
    if (!player) return;
    // The key decides the side: "r1" makes a rival, "1" one of the player's own side.
    // CpArenaManager.sideOf later parts them by it.
    for (const [key, fighter] of Object.entries(player))
      App.cpArena.roleList.push(robotOf(fighter, key.includes('r')));
    if (end) App.cpArena.gotoMap();
  }

  private __rankHandler({ type, score = 0, myrank = 0, rank, d1, d2, tk }: RankPage): void {
    // A known page is filled again rather than replaced, so whoever holds it sees the new
    // contents.
    const page = App.cpArena.getData(type) ?? new CpRankListVo(type);
    App.cpArena.addRank(page);
    // The two times serve different checks in CpArenaRankView: rtime tells how old the page is,
    // utime whether it is from before the time t of the arena's info.
    Object.assign(page, {
      score,
      order: myrank,
      param: tk,
      rtime: GApp.timer,
      utime: App.clock.serverSecond,
    });
    page.list.length = 0;
    // The position gives the rank, from 1 on, unless the entry brings its own. The type comes
    // last, so the page's key wins over one in the entry.
    if (rank)
      for (const [index, entry] of rank.entries())
        page.list.push(Object.assign(new CpRankVo(), { rank: index + 1 }, entry, { type }));
    else {
      ObjectUtil.oto(d1 ?? {}, page.cpRole1);
      ObjectUtil.oto(d2 ?? {}, page.cpRole2);
    }
    // Last of all, because the listeners of askPage draw from the page at once.
    DispatcherManager.dispatch(GEvent.CP_RANK_UPDATE_DATA, page);
  }
}
