/*
 * Translates between the server's messages about shared copies and the rest of the game. Each
 * incoming body is written to App.campaign or passed on as an event, and the two result messages
 * open their screens. State is stored before the event or screen that reads it, an order the
 * listeners rely on. Going out, there are only entering and leaving a room.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { SeatPlayer } from '#widgets/teams/PlayerSeat';

const { TeamCopyMsgProxy: In } = Incoming;
const { TeamCopyMsgProxy: Out } = Outgoing;

type Counts = Record<string, number>;

/**
 * Ties each message to the shape of its body, so the handlers below are checked against it.
 */
declare module '#core/net/bodies' {
  interface Bodies {
    [In.cpCopyFrequency]: Counts;
    [In.teamPass]: { le: number };
    [In.teamNum]: (Counts | null)[];
    [In.teamYmgResults]: { name: string; head: number; sex: number };
    [In.roomPlayerList]: readonly SeatPlayer[];
    [In.teamEnter]: object;
    [In.cpResults]: object;
  }
}

/** What the server says of the copies that several players enter: the team copy, and that of couples. */
export class TeamCopyMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(In.teamPass, this.__teamPassHandler);
    this.hearSignal(In.roomPlayerList, (players?: SeatPlayer[]) =>
      DispatcherManager.dispatch(GEvent.ROOM_PLAYER_LIST, players),
    );
    this.hear(In.teamNum, this.__teamNumHandler);
    this.hear(In.teamYmgResults, this.__teamYmgResultsHandler);
    this.hearSignal(In.teamEnter, this.__teamEnterHandler);
    this.hear(In.cpCopyFrequency, this.__cpCopyFrequencyHandler);
    // The flag tells MapTeamCopyObiter that a won map has its own result screen, so it must be set
    // when the map's result arrives.
    this.hearSignal(In.cpResults, () => {
      App.campaign.cpCopyOver = true;
      App.ui.open(UIConst.CP_RESULTS);
    });
  }

  /** Waits for others before a copy's map. */
  static roomEnter(mapId: number): void {
    App.socket.sendArgs(Out.roomEnter, null, mapId);
  }
  static roomExit(): void {
    App.socket.sendArgs(Out.roomExit);
  }

  private __teamPassHandler({ le }: { le: number }): void {
    App.campaign.ymgPass = le;
    DispatcherManager.dispatch(GEvent.MAP_TEAM_PASS, le);
  }

  /** The player's record travels along under a name of its own. */
  private __teamNumHandler(counts: (Counts | null)[]): void {
    for (const entry of counts) {
      // An entry such as { ctl: 12, next: 300 } sets ymgRecord to 12 and numDict.next to 300. A
      // null entry changes nothing, and counts that aren't sent keep their old values.
      const { ctl, ...others }: Counts = entry ?? {};
      if (ctl !== undefined) App.campaign.ymgRecord = ctl;
      Object.assign(App.campaign.numDict, others);
    }
    // Sent once after the loop, so listeners see all entries merged.
    DispatcherManager.dispatch(GEvent.CAMPAIGN_NUM);
  }

  private __teamYmgResultsHandler({ name, head, sex }: { name: string; head: number; sex: number }): void {
    // ResultsYmgFrame reads these three, and MapTeamCopyObiter takes a name that isn't empty as
    // the sign that this screen opens.
    Object.assign(App.campaign, { ymgMvpName: name, ymgMvpHead: head, ymgMvpSex: sex });
    App.ui.open(UIConst.YMG_RESULTS);
  }

  private __teamEnterHandler(): void {
    // The end of the run in server seconds, not a duration.
    App.campaign.ymgOverTime = App.clock.serverSecond + StaticData.YMG_TOTAL_TIME;
    DispatcherManager.dispatch(GEvent.TEAM_YMG_ENTER);
  }

  private __cpCopyFrequencyHandler({ canChallenge, canBuy, topLevel }: Counts): void {
    const counts = { cpCopyfrequency: canChallenge, purchaseCp: canBuy, cpCopyNowCheckpoint: topLevel };
    // Zero is taken over, but a missing or negative count leaves the old one: with canBuy at -1,
    // purchaseCp stays as it was.
    for (const [name, count] of Object.entries(counts))
      if (typeof count === 'number' && count >= 0) Object.assign(App.campaign, { [name]: count });
    DispatcherManager.dispatch(GEvent.CP_COPY_FREQUENCY);
  }
}
