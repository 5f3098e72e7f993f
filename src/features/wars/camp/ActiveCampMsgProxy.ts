/*
 * Carries the camp's messages between the server and the shared state in `App.ac`. The handlers
 * write an answer into that state, or show the goods won, before they dispatch an event, so that
 * listeners read the new values from `App.ac` and not from the event. The static methods send
 * requests and return nothing; an answer arrives later through a handler.
 */
import type { Striker } from '#activities/called/DamageRankItem';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { Amount } from '#core/goods/enough';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { ActiveCampBossTvo } from './ActiveCampBossTvo.ts';
import type { CampRecord } from './ActiveCampManager.ts';
import { CampOp, campBoss } from './rules.ts';

const { ActiveCampMsgProxy: Tell } = Incoming;
const { ActiveCampMsgProxy: Ask } = Outgoing;

/**
 * With all fields optional, a handler has to check `tid` before it looks up a boss or its
 * template.
 */
type BossRecord = Partial<
  Pick<ActiveCampBossTvo, 'tid' | 'id' | 'state' | 'hp' | 'initHp' | 'time' | 'userId'>
>;

interface Rank {
  summoner: number | string;
  rank: Striker[];
  myScore?: number;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Tell.acbossCall]: { myNpcInfos?: BossRecord };
    [Tell.activecampEnd]: { time: number; curtime?: number };
    [Tell.acBossHelplist]: { npcListInfos?: BossRecord[] };
    [Tell.acbossDamageRank]: Rank;
    [Tell.acRewardeGet]: { items?: Amount[] };
    [Tell.acRecord]: readonly CampRecord[];
    [Tell.acCountUpdate]: Partial<typeof App.ac.countInfo>;
  }
}

/**
 * The counts have no handler below: the base gets their record and their event instead. The record
 * is a function, so `App.ac` is looked up when it is called and not while the module loads.
 */
export class ActiveCampMsgProxy extends stateMessages({
  [Tell.acCountUpdate]: { record: () => App.ac.countInfo, event: GEvent.AC_COUNT_UPDATE },
}) {
  protected override addEvent(): void {
    super.addEvent();
    this.hear(Tell.acbossCall, this.__bossHandler);
    this.hear(Tell.activecampEnd, this.__endHandler);
    this.hear(Tell.acBossHelplist, this.__helpListHandler);
    this.hear(Tell.acbossDamageRank, this.__damageHandler);
    this.hear(Tell.acRewardeGet, this.__rewardHandler);
    this.hear(Tell.acRecord, this.__recordHandler);
  }

  private __bossHandler({ myNpcInfos: boss }: { myNpcInfos?: BossRecord }): void {
    const own = App.ac.bossInfo[boss?.tid ?? 0];
    // Without a boss, or with a kind that `bossInfo` doesn't hold, nothing changes and no event
    // goes out.
    if (!boss || !own) return;
    this.oto(boss, own);
    DispatcherManager.dispatch(GEvent.ACBOSS_CALL);
  }

  private __endHandler({ time, curtime }: { time: number; curtime?: number }): void {
    // The clock counts in milliseconds, the message in seconds: a `curtime` of 5000 becomes
    // 5000000. It is set before the event, so that listeners measure `lastTime` against the new
    // clock. A missing or zero `curtime` leaves the clock as it is.
    if (curtime) App.clock.serverTime = curtime * 1000;
    App.ac.lastTime = time;
    DispatcherManager.dispatch(GEvent.ACTIVECAMP_END);
  }

  private __helpListHandler({ npcListInfos = [] }: { npcListInfos?: BossRecord[] }): void {
    // The whole list is replaced. Returning an empty array drops a record without `tid`; any other
    // becomes a new boss made from its template, with the fields of the message laid over it.
    App.ac.helpList = npcListInfos.flatMap((boss) => {
      if (boss.tid) return Object.assign(new ActiveCampBossTvo(campBoss(boss.tid)), boss);
      console.warn('A boss without a template is left out of the help list.');
      return [];
    });
    DispatcherManager.dispatch(GEvent.AC_BOSS_HELPLIST);
  }

  private __damageHandler({ summoner, rank, myScore = 0 }: Rank): void {
    // The ranks are kept by caller, but `playerDamage` is a single value that belongs to the rank
    // received last.
    App.ac.damageList[summoner] = rank;
    App.ac.playerDamage = myScore;
    DispatcherManager.dispatch(GEvent.ACBOSS_DAMAGE_RANK);
  }

  /**
   * The two defaults cover a message without a body and a body without `items`.
   */
  private __rewardHandler({ items = [] }: { items?: Amount[] } = {}): void {
    App.goods.showWon(items);
    DispatcherManager.dispatch(GEvent.AC_REWARDE_GET);
  }

  private __recordHandler(records: readonly CampRecord[]): void {
    App.ac.recordList = records;
    DispatcherManager.dispatch(GEvent.AC_RECORD);
  }

  static getMybossList(): void {
    App.socket.sendArgs(Ask.getMybossList, CampOp.BOSSES);
  }
  static callAcBoss(tid: number): void {
    App.socket.sendArgs(Ask.callAcBoss, CampOp.CALL, tid);
  }
  static getHelpList(): void {
    App.socket.sendArgs(Ask.getHelpList, CampOp.HELP_LIST);
  }
  static acBossDamageRank(caller: number | string): void {
    App.socket.sendArgs(Ask.acBossDamageRank, CampOp.RANK, caller);
  }
  static getReward(): void {
    App.socket.sendArgs(Ask.getReward, CampOp.REWARD);
  }
  static buyChallengeCount(): void {
    App.socket.sendArgs(Ask.buyChallengeCount, CampOp.BUY, 1);
  }
  static acChallenge(id: number): void {
    // Set before sending, so that the id is known by the time the server answers.
    // `acHelpChallenge` leaves it alone.
    App.ac.curCallId = id;
    App.socket.sendArgs(Ask.acChallenge, CampOp.FIGHT, id);
  }
  static askForHelp(tid: number): void {
    App.socket.sendArgs(Ask.askForHelp, CampOp.ASK_HELP, tid);
  }
  static acHelpChallenge(id: number): void {
    App.socket.sendArgs(Ask.acHelpChallenge, CampOp.HELP, id);
  }
  static getCountInfo(): void {
    App.socket.sendArgs(Ask.getCountInfo, CampOp.COUNTS);
  }
  static getRecord(): void {
    App.socket.sendArgs(Ask.getRecord, CampOp.RECORD);
  }
}
