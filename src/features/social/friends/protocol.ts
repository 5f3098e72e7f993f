import type { ChatVO } from '#core/player/ChatVO';
import type { FriendSysVo } from './FriendSysVo.ts';

/** What the one request for friends can ask for. */
export const FriendOp = {
  ADD: 1,
  PAGE: 2,
  SUGGEST: 4,
  REMOVE: 5,
  /** For strangers, who leave the list with it. */
  BLOCK: 6,
  SAY: 7,
  /** Blocks somebody, or hears him again. */
  SWITCH_BLOCK: 8,
  TALK: 9,
  BEGIN: 10,
} as const;

/** Friends that come at a time. */
export const PAGE = 20;

export const FriendKind = { FRIEND: 1, SUGGESTED: 2, STRANGER: 3 } as const;
export type FriendKind = (typeof FriendKind)[keyof typeof FriendKind];

export interface FriendList {
  kind: FriendKind;
  list: readonly Partial<FriendSysVo>[];
  /** Only of friends: the page, how many there are in all, and with the first page the ids of all. */
  page?: number;
  number?: number;
  uids?: readonly (number | string)[];
}

export interface PrivateTalk {
  /** The partner. */
  uid: number | string;
  /** The partner as he is now. */
  player?: Partial<FriendSysVo>;
  list?: readonly Partial<ChatVO>[];
}

/** Letters of a private line. Longer ones are shown cut. */
export const LONGEST_LINE = 38;
