/*
 * Takes in what the server tells of fairyland matches and offers the requests that a client can
 * send about them. News of the search is tied to `App.fairyland` by a table that names an event
 * for some of its fields. News of a running match goes through `takeMatch`, which merges each
 * partial message into the same record and then dispatches events, so listeners find the record
 * already up to date.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { MatchInfo, StandingVO } from './rules.ts';

const { FairylandMsgProxy: In } = Incoming;
const { FairylandMsgProxy: Out } = Outgoing;

/** What is told of a match; only what has changed. */
export interface MatchMessage {
  camp?: number;
  fairylandInfo?: MatchInfo;
  redScore?: number;
  blueScore?: number;
  /** By their uids. */
  users?: Record<string, Partial<StandingVO>>;
  /** The room is new, or the match over. */
  clear?: 1;
  over?: MatchEnd;
  /** Somebody has used a skill on some, until a second. */
  skill?: SkillUse;
  /** Something to make a word about. */
  news?: { uid: number; kind: number };
}

export interface MatchEnd {
  /** The camp that has won; 0 for none. */
  win: number;
  goods: { tid: number; count: number }[];
}

export interface SkillUse {
  uid: number;
  id: number;
  until: number;
  on: number[];
}

/** What a match tells beside its numbers. */
export const FairylandEvent = { SKILL: 'FAIRYLAND_SKILL', NEWS: 'FAIRYLAND_NEWS' } as const;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.fairylandCodeUpdate]: Partial<typeof App.fairyland>;
    [In.fairylandBattleInfoUpdate]: MatchMessage;
  }
}

export class FairylandMsgProxy extends stateMessages({
  [In.fairylandCodeUpdate]: {
    record: () => App.fairyland,
    event: {
      fairylandCount: GEvent.FAIRYLAND_INFO_UPDATE,
      fairylandMn: GEvent.FAIRYLAND_INFO_UPDATE,
      temVo1: GEvent.FAIRYLAND_REWARD_INFO,
      temVo2: GEvent.FAIRYLAND_REWARD_INFO,
      code: GEvent.FAIRYLAND_CODE_UPDATE,
    },
  },
}) {
  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.fairylandBattleInfoUpdate, takeMatch);
  }

  static readonly sendFairylandMatchingInfo = request<[op: number, arg: number]>(
    Out.sendFairylandMatchingInfo,
  );
  static readonly sendFairylandSkill = request<[place: number]>(Out.sendFairylandSkill);
  static readonly sendFairylandResurgence = request(Out.sendFairylandResurgence);
}

function takeMatch({ users, fairylandInfo, clear, over, skill, news, ...fields }: MatchMessage): void {
  const { fairyland } = App;
  // Must come before the merges: a message with `clear` and `redScore: 5` ends at 5, not 0. `camp`
  // stays unless the message brings a new one.
  if (clear) Object.assign(fairyland, { userMsgDict: {}, fairylandInfo: {}, redScore: 0, blueScore: 0 });
  Object.assign(fairyland, fields);
  // `Object.assign` skips an undefined source, so a message without this part leaves the info as
  // it was.
  Object.assign(fairyland.fairylandInfo, fairylandInfo);
  // A standing keeps what isn't sent again: `{ score: 3 }` followed by `{ kc: 1 }` leaves both.
  // Somebody new has just the fields of his first message.
  for (const [uid, standing] of Object.entries(users ?? {}))
    fairyland.userMsgDict[uid] = { ...fairyland.userMsgDict[uid], ...standing } as StandingVO;
  // Not in order of rank; whoever shows a ranking has to sort it.
  fairyland.userMsgList = Object.values(fairyland.userMsgDict);
  if (clear) DispatcherManager.dispatch(GEvent.FAIRYLAND_BATTLE_CLEAR);
  DispatcherManager.dispatch(GEvent.FAIRYLAND_BATTLE_INFO_UPDATE);
  if (skill) DispatcherManager.dispatch(FairylandEvent.SKILL, skill);
  if (news) DispatcherManager.dispatch(FairylandEvent.NEWS, news);
  // Comes last, so the final scores and standings are in place when the end is announced.
  if (over) DispatcherManager.dispatch(GEvent.FAIRYLAND_OVER, over);
}
