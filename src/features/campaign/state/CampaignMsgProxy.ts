/*
 * Carries boss and copy messages between the server and `App.campaign`, and tells the screens
 * through dispatched events. Incoming messages take one of two ways: those that only fill a record
 * are described in the table given to `stateMessages`, while the rest are bound to handlers in
 * `addEvent`. The handlers change `App.campaign` before they dispatch the event that follows from
 * the change, so listeners can read the new state. Team messages share `psInfo` and
 * `teamInviteListDict`, and three handlers must keep these consistent. Outgoing requests are
 * static and typed by their argument tuples, so callers need no instance.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import type { Amount } from '#core/goods/enough';
import { neighbour } from '#core/neighbours';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { ChatVO } from '#core/player/ChatVO';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import type { BossReport } from './Bosses.ts';
import type { MyTeam, OpenTeam, TeamOp } from './records/teams.ts';

const { CampaignMsgProxy: In } = Incoming;
const { CampaignMsgProxy: Out } = Outgoing;

const rightBar = neighbour('rightToolsBar', { boss_relivehandler: (_tid: number): void => {} });

interface TeamMessage {
  /** How often a day one can help. */
  helpMax?: number;
  /**
   * Without this field the handler leaves the known teams as they are; the own team travels
   * separately in `myTeamInfo`.
   */
  teamMap?: Record<string, OpenTeam | null>;
  myTeamInfo?: MyTeam;
  /** A team that the server has made up for a quick start. */
  fakeTeam?: MyTeam;
}

interface TeamResult {
  /**
   * Key into `TEAM_RESULTS`. A number without an entry there has no notice and changes no state.
   */
  result: number;
  teamId?: number | string;
}

/** What a team request was answered: the notice, and what becomes of an invitation or of the own team. */
const TEAM_RESULTS: Record<number, { text?: TextKey; uninvited?: true; teamless?: true; event?: string }> = {
  2: { text: 'campaign38', uninvited: true },
  3: { text: 'campaign41', uninvited: true },
  4: { text: 'campaign40', uninvited: true },
  5: { text: 'campaign39', uninvited: true },
  6: { text: 'campaign37', uninvited: true },
  7: { text: 'campaign42', uninvited: true },
  10: { text: 'campaign36', uninvited: true },
  11: { teamless: true, event: GEvent.GOD_SPIRIT_EXIT },
  12: { event: GEvent.GOD_SPIRIT_JOIN },
  13: { teamless: true, event: GEvent.GOD_SPIRIT_EXIT },
  14: { text: 'campaign57', teamless: true, event: GEvent.GOD_SPIRIT_EXIT },
  16: { text: 'campaign37', uninvited: true },
  19: { text: 'martialart148', teamless: true },
};
/** The rolls at the end of a fight take so many seconds. */
const ROLL = 10;
const VIP_ROLL = 20;

/**
 * Merges the body type of each message id into the shared `Bodies` interface. This exists for the
 * compiler alone: nothing here checks at run time that a body has the declared shape, so a wrong
 * type shows up only in the handler that reads it.
 */
declare module '#core/net/bodies' {
  interface Bodies {
    [In.godTeamResult]: TeamResult;
    [In.luckRewardV8]: Partial<
      Record<'uroll' | 'uviproll', number> & Record<'name_roll' | 'vip_name_roll', string>
    >;
    [In.vipBossCrossRecorInfo]: object[];
    [In.updateAnimalTowerMopReward]: Amount[];
    [In.bossRelive]: number;
    [In.dissolveTeam]: { teamId: number | string };
    [In.bossNotice]: Partial<typeof App.campaign.pbInfo>;
    [In.killBossPoint]: Partial<typeof App.campaign.pbInfo>;
    [In.turnupBossInfo]: Partial<typeof App.campaign.turnupBossInfo>;
    [In.materialCounterpartExp]: Partial<typeof App.campaign.materialCounterpartExpInfo>;
    [In.updateAnimalTowerData]: Partial<typeof App.campaign.animalDatas>;
    [In.swordRaidsInfoUpdate]: Partial<typeof App.campaign.swordInfo>;
    [In.invite]: Partial<typeof App.campaign.teamInviteListDict>;
    [In.rollInfo]: Partial<typeof App.campaign.rollInfo>;
    [In.challenge]: Partial<typeof App.campaign.challengeInfo>;
    [In.darkCaveChallenge]: Partial<typeof App.campaign.darkCaveChallengeInfo>;
    [In.familyList]: Partial<typeof App.campaign.psInfo>;
    [In.fairySuitCam]: Partial<typeof App.campaign.fairyCamInfo>;
    [In.rewardCount]: Partial<typeof App.campaign.rewardCount>;
    [In.bossCampInfo]: readonly BossReport[];
    [In.taleBossList]: readonly BossReport[];
    /**
     * A single report, unlike the two lists above it, although all three ids go to the same
     * handler.
     */
    [In.taleBossInfo]: BossReport;
    [In.palateReward]: readonly Record<number, number>[];
    [In.rollValue]: { userId: number | string; award?: Record<string, number> };
    [In.enter]: object;
    [In.godSpiritTeam]: TeamMessage;
    [In.onekey]: object;
  }
}

/** What the server says of bosses and copies. What only changes a record stands in the table. */
export class CampaignMsgProxy extends stateMessages({
  [In.bossNotice]: {
    // Records are given as functions because this table is evaluated while the class is being
    // defined. `App.campaign` is thus read only when the function is called, not when this module
    // loads.
    record: () => App.campaign.pbInfo,
    event: {
      bossDict: GEvent.PALACE_BOSS_UPDATE,
      week: GEvent.PALACE_INFO,
      bigNames: GEvent.PALACE_INFO,
    },
  },
  [In.killBossPoint]: { record: () => App.campaign.pbInfo, event: GEvent.PALACE_CANCOUNT },
  [In.turnupBossInfo]: { record: () => App.campaign.turnupBossInfo, event: GEvent.TURNUP_BOSS_INFO },
  [In.materialCounterpartExp]: {
    record: () => App.campaign.materialCounterpartExpInfo,
    event: GEvent.MAT_COP_EXP,
  },
  [In.updateAnimalTowerData]: { record: () => App.campaign.animalDatas, event: GEvent.UPDATE_ANIMAL_DATAS },
  [In.swordRaidsInfoUpdate]: { record: () => App.campaign.swordInfo, event: GEvent.SWORD_RAIDS_INFO },
  [In.invite]: {
    record: () => App.campaign.teamInviteListDict,
    replace: true,
    event: GEvent.GOD_SPIRIT_INVITE_LIST,
  },
  [In.rollInfo]: { record: () => App.campaign.rollInfo },
  [In.challenge]: { record: () => App.campaign.challengeInfo, event: GEvent.GOD_SPIRIT_CHALLENGE_INFO },
  [In.darkCaveChallenge]: {
    record: () => App.campaign.darkCaveChallengeInfo,
    event: GEvent.GOD_SPIRIT_CHALLENGE_INFO,
  },
  [In.familyList]: { record: () => App.campaign.psInfo, event: GEvent.GOD_SPIRIT_TEAM },
  [In.fairySuitCam]: { record: () => App.campaign.fairyCamInfo, event: GEvent.FAIRY_SUIT_CAM },
  [In.rewardCount]: { record: () => App.campaign.rewardCount, event: GEvent.REWARD_COUNT_UPDATE },
}) {
  /**
   * Adds the messages that need more than one record filled. The call to `super.addEvent()` has to
   * stay, since an override otherwise drops whatever the base class sets up.
   */
  protected override addEvent(): void {
    super.addEvent();
    for (const id of [In.bossCampInfo, In.taleBossList, In.taleBossInfo])
      this.hear(id, this.__bossInfoHandler);
    this.hear(In.palateReward, (rewards) => DispatcherManager.dispatch(GEvent.PALACE_REWARD, rewards));
    this.hear(In.rollValue, (value) => DispatcherManager.dispatch(GEvent.GOD_SPIRIT_ROLL_VALUE, value));
    this.hearSignal(In.enter, () => DispatcherManager.dispatch(GEvent.GOD_SPIRIT_ENTER));
    this.hear(In.luckRewardV8, this.__luckRewardV8);
    this.hear(In.vipBossCrossRecorInfo, this.__vipBossCrossRecorInfoHandler);
    this.hear(In.updateAnimalTowerMopReward, this.__updateAnimalTowerMopReward);
    // The arrow looks up `boss_relivehandler` on `rightBar` when the message arrives and calls it
    // as a method, so a handler put there later is found and keeps its `this`.
    this.hear(In.bossRelive, (tid: number) => rightBar.boss_relivehandler(tid));
    this.hear(In.godSpiritTeam, this._godSpiritTeamHandler);
    this.hear(In.godTeamResult, this.__godTeamResult);
    this.hear(In.dissolveTeam, this.__dissolveTeamHandler);
  }

  // Requests

  /** `kind` is 1 god spirit or 2 dark cave; the last value a team, or a player who is invited. */
  static readonly teamOperation = request<
    [op: TeamOp, mapId: number, kind: 1 | 2, teamOrPlayer?: number | string]
  >(Out.teamOperation);
  static readonly rollOperation = request<[op: 1, card: 1]>(Out.rollOperation);
  static readonly darkCaveTeamBuyCount = request(Out.darkCaveTeamBuyCount);
  /** One more challenge of a material copy. */
  static readonly buyNum = request<[tid: number]>(Out.buyNum);
  /** Clears every material copy that can be cleared in one step. */
  static readonly sweep = request(Out.sweep);
  /** Towers count from 1. */
  /** Beats a boss of a tale, by its map, so many times at once. */
  static readonly sweepTales = request<[mapId: number, count: number]>(Out.sweepTales);
  static readonly animalMop = request<[tower: number]>(Out.animalMop);
  static readonly buyAnimalMop = request<[tower: number]>(Out.buyAnimalMop);
  /** 1 stands up at once, 2 buys one more challenge. */
  static readonly sendTurnupBossBuy = request<[op: 1 | 2]>(Out.sendTurnupBossBuy);
  static readonly sendTurnupBossCelerityCombat = request<[mapId: number]>(Out.sendTurnupBossCelerityCombat);
  static readonly sendAskVipBossCrossRecorInfo = request(Out.sendAskVipBossCrossRecorInfo);
  /** Claims the reward of a season boss's stage, from 1. */
  static readonly senRedEnvelopesSignin = request<[op: 2, stage: number, season: number]>(
    Out.senRedEnvelopesSignin,
  );
  /** 2 sweeps the last levels, 3 goes on to the next chapter. */
  static readonly fairySuitCam = request<[op: 2 | 3]>(Out.fairySuitCam);
  /** Asks for the news of the sword tower; with members the player is about to go there with them. */
  static readonly getSwordRecordInfo = request<[members?: readonly (number | string)[]]>(
    Out.getSwordRecordInfo,
  );
  static readonly buySwordCount = request(Out.buySwordCount);
  static readonly swordRaidsWipe = request(Out.swordRaidsWipe);

  // Answers

  private __bossInfoHandler(reports: BossReport | BossReport[]): void {
    // `flat` turns a single report into a list of one and leaves a list as it is. `takeReports`
    // merges by `tid`, also for bosses whose list isn't built yet: `h: 0` followed by `atkno: 2`
    // for the same boss keeps both values.
    App.campaign.takeReports([reports].flat());
    DispatcherManager.dispatch(GEvent.CAMP_INFO_UPDATE);
  }

  /**
   * Opens a new round of rolls. Points that the message leaves out count as 0.
   */
  private __luckRewardV8({
    uroll = 0,
    uviproll = 0,
    name_roll,
    vip_name_roll,
  }: Partial<Record<'uroll' | 'uviproll', number> & Record<'name_roll' | 'vip_name_roll', string>>): void {
    // Read once so that both deadlines start from the same second: at 1000 they become 1010 and
    // 1020. They are points in server time, not remaining seconds.
    const now = App.clock.serverSecond;
    // Fills the existing `luckyInfo`, which is readonly and may be held elsewhere. The names are
    // assigned even when they are undefined, so a message without them clears those of the round
    // before, just as the two flags are reset.
    Object.assign(App.campaign.luckyInfo, {
      normalMyPoint: uroll,
      v8MyPoint: uviproll,
      tenSecCountDown: now + ROLL,
      twentySecCountDown: now + VIP_ROLL,
      v0Clicked: false,
      v8Clicked: false,
      name_roll,
      vip_name_roll,
    });
    DispatcherManager.dispatch(GEvent.SHOW_PLACE_REWARD);
  }

  private __vipBossCrossRecorInfoHandler(records: object[]): void {
    // The new list replaces the old one, so an empty answer empties it. `crossTime` isn't touched
    // here.
    App.campaign.crossRecords = records.map((record) => Object.assign(GObj.create(ChatVO), record));
    DispatcherManager.dispatch(GEvent.VIP_BOSS_INFO_UPDATE);
  }

  private __updateAnimalTowerMopReward(won: Amount[]): void {
    // Each sweep gets a new array instead of adding to the last one. The plain amounts are copied
    // onto `GoodsInfo` objects, which is what readers of `mopRewardDatas` expect.
    App.campaign.mopRewardDatas = won.map((goods) => Object.assign(GObj.create(GoodsInfo), goods));
    DispatcherManager.dispatch(GEvent.UPDATE_ANIMAL_MOP_REWARD);
  }

  /**
   * Each part of the message is optional and handled on its own. The three team fields are taken
   * out first, so that `rules` holds only what belongs directly on `psInfo`, such as `helpMax`.
   */
  private _godSpiritTeamHandler({ teamMap, myTeamInfo, fakeTeam, ...rules }: TeamMessage): void {
    const { psInfo } = App.campaign;
    if (teamMap) App.campaign.addListInfo(teamMap);
    // A missing or null team leaves the own team unchanged. Leaving is handled by
    // `__godTeamResult` and `__dissolveTeamHandler`.
    if (myTeamInfo) {
      psInfo.myTeamInfo = myTeamInfo;
      // Whoever hears of the team still sees whether it was a quick start that asked for it.
      DispatcherManager.dispatch(GEvent.GOD_SPIRIT_SELF_TEAM);
      // Has to follow the dispatch above: reset earlier, the flag would already be false for the
      // listeners.
      psInfo.isQuick = false;
    }
    if (fakeTeam) {
      // Makes the player captain of the made-up team under the fixed id '1', whatever `fakeTeam`
      // says, because the later properties win over the spread. If a message held both teams, this
      // one would remain and the event would go out twice.
      psInfo.myTeamInfo = { ...fakeTeam, captain: 1, teamId: '1' };
      // Set before the dispatch, so listeners already see the quick start. It stays true until a
      // real team arrives, the team is dissolved or a result ends it.
      psInfo.isQuick = true;
      DispatcherManager.dispatch(GEvent.GOD_SPIRIT_SELF_TEAM);
    }
    this.oto(rules, psInfo);
    // Sent for every such message, even one without a team, and after the rules have been passed
    // on.
    DispatcherManager.dispatch(GEvent.GOD_SPIRIT_TEAM);
  }

  /**
   * Looks up the answer and applies its effects in order. Result 14 shows a notice, removes the
   * own team, ends the quick start and dispatches `GOD_SPIRIT_EXIT`; result 2 shows a notice and
   * removes the invitation. An unknown result falls back to an empty entry and reaches only the
   * last dispatch.
   */
  private __godTeamResult(answer: TeamResult): void {
    const { psInfo, teamInviteListDict } = App.campaign;
    const { text, uninvited, teamless, event } = TEAM_RESULTS[answer.result] ?? {};
    if (text) msgTip(Language.getString(text));
    if (uninvited) delete teamInviteListDict[answer.teamId ?? ''];
    if (teamless) delete psInfo.myTeamInfo;
    // Only results that also carry an event end the quick start: 11, 13 and 14 do, while 19
    // removes the team and leaves the flag alone.
    if (teamless && event) psInfo.isQuick = false;
    if (event) DispatcherManager.dispatch(event);
    // Goes out for every result, after the specific event if there is one, and passes the whole
    // answer so that listeners can read `result` and `teamId`.
    DispatcherManager.dispatch(GEvent.GOD_SPIRIT_CLEAR_ONE_INVITE, answer);
  }

  /** The player's own team, or one that had invited the player. */
  private __dissolveTeamHandler({ teamId }: { teamId: number | string }): void {
    const { psInfo, teamInviteListDict } = App.campaign;
    // Ids may be numbers or strings, so both sides are compared as text: 7 matches '7'. Without an
    // own team the left side becomes 'undefined', which no numeric id equals. This must be worked
    // out before the team is deleted below.
    const isOwn = String(psInfo.myTeamInfo?.teamId) === String(teamId);
    if (isOwn) {
      delete psInfo.myTeamInfo;
      psInfo.isQuick = false;
    }
    // Done in both cases, as deleting a key that isn't there does no harm. A numeric id finds its
    // entry too, since object keys are strings.
    delete teamInviteListDict[teamId];
    // Exactly one event goes out: the exit for the own team, otherwise the one for invitations,
    // even if no invitation from that team was held.
    DispatcherManager.dispatch(isOwn ? GEvent.GOD_SPIRIT_EXIT : GEvent.GOD_SPIRIT_CLEAR_INVITE);
  }
}
