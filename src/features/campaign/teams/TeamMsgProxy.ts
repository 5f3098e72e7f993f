/*
 * Carries team messages between the server and `App.team`. Handlers registered in `addEvent` store
 * what arrives there first and dispatch an event afterwards, so listeners that read `App.team`
 * find the new state; operation results and reward previews are passed on without being stored.
 * The static methods send requests and return no answer: its effect comes back later through one
 * of the handlers.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip, usable } from '#core/globals';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { ownNumber } from '#core/reserve';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import type { TeamMember } from './MyTeamInfo.ts';
import type { FreePlayer, TeamEntry } from './TeamManager.ts';

const { TeamMsgProxy: In } = Incoming;
const { TeamMsgProxy: Out } = Outgoing;

/** Seconds for which an invitation holds. */
const INVITED = 60;
/** Declines one. */
export const REFUSE = ownNumber('message', 'boss team refused');

/**
 * Adds the type of each body to the shared `Bodies` interface, by message number. Nothing of this
 * exists at run time, so bodies are not checked against it.
 */
declare module '#core/net/bodies' {
  interface Bodies {
    [In.invitedList]: TeamEntry;
    [In.noTeamPlayers]: FreePlayer[];
    [In.allTeamList]: TeamEntry[];
    [In.teamOpBack]: { s: number };
    [In.myTeamInfo]: { tid?: number; ct?: number; ps?: readonly Pick<TeamMember, 'uid' | 'iscap'>[] };
    [In.palateCount]: { count: number };
  }
}

/** What the server says of teams, and what players ask of them. The first value of a request stays empty. */
export class TeamMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(In.noTeamPlayers, this.__noTeamPlayersHandler);
    this.hear(In.allTeamList, this.__allTeamListHandler);
    this.hear(In.myTeamInfo, this.__myTeamInfoHandler);
    this.hear(In.teamOpBack, this.__teamOpBackHandler);
    // `countHandler` runs here, once for each message, and what it returns is the listener.
    this.hear(In.palateCount, this.countHandler(GEvent.PALACE_COUNT));
    this.hear(In.seasonCount, this.countHandler(GEvent.SEASON_COUNT));
    this.hear(In.palateReward, (rewards) => DispatcherManager.dispatch(GEvent.WEALTH_TEN_PREVIEW, rewards));
    this.hear(In.invitedList, this.__invitedListHandler);
  }

  // Requests

  static readonly sendPlayers = request(Out.sendPlayers);
  static sendTeamList(type: number): void {
    App.socket.sendArgs(Out.sendTeamList, null, type);
  }
  static sendInvitePlayer(type: number, uid: number | string): void {
    App.socket.sendArgs(Out.sendInvitePlayer, null, type, uid);
  }
  static sendJoinTeam(type: number, tid: number): void {
    // The team's id belongs in the fourth place, so the third is filled with null. Dropping that
    // null would move the id to where another value is expected.
    App.socket.sendArgs(Out.sendJoinTeam, null, type, null, tid);
  }
  static sendCaptain(uid: number | string): void {
    App.socket.sendArgs(Out.sendCaptain, null, uid);
  }
  static sendRemovePlayer(uid: number | string): void {
    App.socket.sendArgs(Out.sendRemovePlayer, null, uid);
  }
  static readonly sendLeaveTeam = request(Out.sendLeaveTeam);
  static readonly sendRefuse = request<[tid: number]>(REFUSE);
  static sendJoinTeamByUid(type: number, uid: number | string): void {
    App.socket.sendArgs(Out.sendJoinTeamByUid, null, type, uid);
  }
  static readonly sendBuyInfo = request<[value: number]>(Out.sendBuyInfo);

  // Answers

  private __noTeamPlayersHandler(players: FreePlayer[]): void {
    App.team.noTeamPlayers = players;
    DispatcherManager.dispatch(GEvent.NO_TEAM_PLAYERS);
  }

  private __allTeamListHandler(teams: TeamEntry[]): void {
    App.team.teamList = teams;
    DispatcherManager.dispatch(GEvent.TEAM_LIST_UPDATE);
  }

  private __myTeamInfoHandler(team: { tid?: number; ps?: TeamMember[] }): void {
    const { myTeam } = App.team;
    // A missing id counts as 0 and means no team. Both branches work on the one `myTeam` object,
    // so references to it stay good; `reset` also clears the captain, whom the `ps` setter would
    // otherwise keep.
    if ((team.tid ?? 0) > 0) this.oto(team, myTeam);
    else myTeam.reset();
    DispatcherManager.dispatch(GEvent.MY_TEAM_UPDATE);
  }

  private __teamOpBackHandler({ s }: { s: number }): void {
    // The code picks the text: `s` of 3 looks up `teammsg3`. Codes without a usable text pass
    // silently.
    const text = Language.getString(`teammsg${s}`);
    if (usable(text)) msgTip(text);
  }

  /**
   * Both bosses share `App.team.count`, so the message heard last decides its value; only the
   * event tells which boss it was for.
   */
  private countHandler(event: string) {
    return ({ count }: { count: number }) => {
      App.team.count = count;
      DispatcherManager.dispatch(event);
    };
  }

  private __invitedListHandler(team: TeamEntry): void {
    const { invitedDict } = App.team;
    // `over` withdraws an invitation. Otherwise the entry is stored under its team's id with an
    // end counted from now: heard at second 1000, it holds through 1060. A repeated invitation
    // from the same team replaces the former one and starts the minute again.
    if (team.over) delete invitedDict[team.tid];
    else invitedDict[team.tid] = { ...team, time: App.clock.serverSecond + INVITED };
    DispatcherManager.dispatch(GEvent.TEAM_LIST_UPDATE);
  }
}
