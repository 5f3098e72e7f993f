/*
 * Sends the sect requests of the client and takes in the answers. Replies about the player and his
 * sect go into the two records of App.martialArt, each with an event of its own. Lists of
 * opponents and of past fights are only passed on with their event and not kept here. Rankings and
 * news have handlers that store first and dispatch afterwards, so listeners can read the new
 * state.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RobotVO } from '#scene/fighters/RobotVO';
import { type DutyRank, HEAD_FOUND, Op, type Opponent, type ProvokeLog, type SectNews } from './protocol.ts';

const { MartialArtMsgProxy: In } = Incoming;
const { MartialArtMsgProxy: Out } = Outgoing;

/**
 * Eight of the requests below share this one message and differ by their Op: join(3) sends 2 and
 * 3, while members() sends just 1.
 */
const operate = request<[op: Op, value?: number]>(Out.message31037);

declare module '#core/net/bodies' {
  interface Bodies {
    [In.message31054]: SectNews;
    [In.martialtProvoke]: { list: Opponent[] };
    [In.martialtProvokeLog]: { list: ProvokeLog[] };
    [In.dutyRandInfo]: DutyRank;
    /**
     * Partial, since a body may carry a few fields only, such as myrank alone after somebody is
     * overtaken.
     */
    [In.martialtInfo]: Partial<typeof App.martialArt.info>;
    [In.martialtList]: Partial<typeof App.martialArt.memberList>;
  }
}

export class MartialArtMsgProxy extends stateMessages({
  [In.martialtInfo]: { record: () => App.martialArt.info, event: GEvent.MARTIALT_INFO },
  [In.martialtList]: { record: () => App.martialArt.memberList, event: GEvent.MARTIALT_LIST },
}) {
  static readonly info = request(Out.info);
  /** Opponents, and the last fights. */
  static readonly provoke = request(Out.provoke);
  /** Claims the box of a score. */
  static readonly provokeBox = request<[score: number]>(Out.provokeBox);
  static readonly purchaseCount = request(Out.purchaseCount);
  /** 1 appoints a disciple, 2 dismisses one. */
  static readonly factionElite = request<[op: 1 | 2, uid: number]>(Out.factionElite);
  static readonly factionWealth = request<[uid: number]>(Out.factionWealth);
  static readonly factionDutyRank = request(Out.factionDutyRank);
  static readonly prestigeUp = request(Out.prestigeUp);
  /** Today's salary. */
  static readonly dayfeat = request(Out.dayfeat);

  static readonly members = (): void => operate(Op.MEMBERS);
  static readonly join = (sect: number): void => operate(Op.JOIN, sect);
  static readonly donate = (gift: number): void => operate(Op.DONATE, gift);
  static readonly newOpponents = (): void => operate(Op.OPPONENTS);
  static readonly fight = (uid: number): void => operate(Op.PROVOKE, uid);
  static readonly sweep = (uid: number): void => operate(Op.SWEEP, uid);
  static readonly match = (): void => operate(Op.MATCH);
  static readonly buyMatch = (): void => operate(Op.BUY_MATCH);
  /** How a fight against somebody's copy has ended, by its kind. */
  static readonly fought = request<[kind: number, won: 0 | 1]>(Out.message31038);

  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.martialtProvoke, ({ list }: { list: Opponent[] }) =>
      DispatcherManager.dispatch(GEvent.MARTIALT_PROVOKE, list),
    );
    this.hear(In.martialtProvokeLog, ({ list }: { list: ProvokeLog[] }) =>
      DispatcherManager.dispatch(GEvent.MARTIALT_PROVOKE_LOG, list),
    );
    // The place is copied to the member list too, which also gets it from martialtList; a ranking
    // without one counts as 0.
    this.hear(In.dutyRandInfo, (ranking: DutyRank) => {
      App.martialArt.dutyRankInfo = ranking;
      App.martialArt.memberList.myrank = ranking.myrank ?? 0;
      DispatcherManager.dispatch(GEvent.DUTY_RAND_INFO);
    });
    this.hear(In.message31054, this.__newsHandler);
  }

  /**
   * Takes out what is told once, so that day holds only lasting fields: a body of copy and kind
   * leaves it empty, { dayfeat: 1 } does not.
   */
  private __newsHandler({ copy, kind = 0, sweep, ...day }: SectNews): void {
    // An opponent for the head seat goes out as an event and never reaches the campaign; a copy
    // without a kind goes there as 0.
    if (copy && kind === RobotVO.martialart_head) DispatcherManager.dispatch(HEAD_FOUND, copy);
    else if (copy) App.campaign.addRobot(copy, kind);
    if (sweep) DispatcherManager.dispatch(GEvent.PROVOKE_RESULT, sweep);
    if (!Object.keys(day).length) return;
    // Keys are written to the manager under their own names, so dayfeat and gifts must be called
    // the same in both; absent ones keep their value.
    Object.assign(App.martialArt, day);
    DispatcherManager.dispatch(GEvent.MARTIALT_DAY_FEAT);
  }
}
