import type { ChatVO } from '#core/player/ChatVO';

/** What a couple's information says; all but the first three only while there is one. */
export interface CoupleInfo {
  isWed: number;
  body: string | number;
  cap: number;
  ct?: number;
  wooer?: number;
  partner?: number | string;
  partnerName?: string;
  partnerBody?: string | number;
  partnerSex?: number;
  m_type?: number;
  ol?: number;
}

export const Wall = { SERVER: 0, ALL: 1 } as const;

/** Somebody who looks for a partner, or has found the player. */
export interface WallEntry extends Partial<ChatVO> {
  words?: string;
  /** The second at which it was written. */
  time?: number;
  cap?: number;
}

export interface WallPage {
  data: readonly WallEntry[];
  pageNum: number;
  pageSize: number;
  totalPage: number;
  totalSize: number;
  status: number;
  activity: number;
}

/** How a post on the wall ended. */
export const Post = {
  DONE: 1,
  MARRIED: -1,
  OTHER_MARRIED: -2,
  NOBODY: -3,
  OWN: -5,
  POOR: -7,
  AWAY: -9,
  LATER: -12,
  CLOSED: -13,
} as const;

export const postTexts = {
  [Post.DONE]: 'Cp9',
  [Post.MARRIED]: 'Cp11',
  [Post.OTHER_MARRIED]: 'Cp20',
  [Post.NOBODY]: 'Cp22',
  [Post.OWN]: 'CP43',
  [Post.POOR]: 'CP72',
  [Post.AWAY]: 'CP58',
  [Post.LATER]: 'CP71',
  [Post.CLOSED]: 'cp112',
} as const;

/** How a proposal ended. */
export const Proposal = {
  MARRIED: 1,
  EXPIRED: -1,
  HAS_PARTNER: -2,
  OTHER_HAS_PARTNER: -3,
  POOR: -4,
  WITHDRAWN: -5,
  IMPOSSIBLE: -6,
  LATER: -8,
  NOBODY: -9,
  DIVORCED: -14,
  LOW: 101,
  OTHER_LOW: 102,
  TODAY: 103,
  SENT: 104,
  ASKED: 105,
} as const;
export type Proposal = (typeof Proposal)[keyof typeof Proposal];

export const proposalTexts = {
  [Proposal.MARRIED]: 'CP41',
  [Proposal.EXPIRED]: 'CP62',
  [Proposal.HAS_PARTNER]: 'CP37',
  [Proposal.OTHER_HAS_PARTNER]: 'CP38',
  [Proposal.POOR]: 'CP39',
  [Proposal.WITHDRAWN]: 'CP40',
  [Proposal.IMPOSSIBLE]: 'CP61',
  [Proposal.LATER]: 'Cp92',
  [Proposal.NOBODY]: 'Cp109',
  [Proposal.DIVORCED]: 'Cp120',
  [Proposal.LOW]: 'Cp106',
  [Proposal.OTHER_LOW]: 'Cp107',
  [Proposal.TODAY]: 'Cp108',
  [Proposal.SENT]: 'Cp110',
  [Proposal.ASKED]: 'Cp111',
} as const;
