import type { RankListVO, RankVO } from '#core/ranks/records';
import type { Headed } from '#widgets/base/HeadCell';

// What client and server tell each other about the arena and the ladder of all servers.

/** What the player asks of the ladder and its finals. */
export const CrossOp = {
  SEARCH: 1,
  BUY: 2,
  /** Who is on the map of a fight. */
  LADDER_FIGHT: 3,
  FINALS_FIGHT: 4,
  RECORDS: 5,
  /** How a fight against a mirror image has ended: 1 won, 2 lost. */
  LADDER_OVER: 6,
  FINALS_OVER: 7,
  SUPPORT: 8,
  /** The best of the last period. */
  TOP: 9,
} as const;
export type CrossOp = (typeof CrossOp)[keyof typeof CrossOp];

export const Result = { WON: 1, LOST: 2 } as const;
export type Result = (typeof Result)[keyof typeof Result];

/** What the player asks of the arena of this server. */
export const DuelOp = { CHALLENGE: 1, SWEEP: 2, OPPONENTS: 3, BUY: 4, OVER: 5 } as const;
export type DuelOp = (typeof DuelOp)[keyof typeof DuelOp];

/** How a period stands. */
export const Status = { LADDER: 1, FINALS: 3, OVER: 4 } as const;
/** How the ladder stands. */
export const Ladder = { NONE: 0, WAITING: 1, OPEN: 2 } as const;

/** Somebody whom the player can challenge in the arena. */
export interface Rival extends Headed {
  uid: number;
  head: number;
  name: string;
  rank: number;
  cap: number;
  b: string | number;
}

/** The arena of this server. */
export interface ArenaRecord {
  count?: number;
  buy?: number;
  /** Since when the next challenge is waited for. */
  time?: number;
  /** 0 without a place. */
  myRank?: number;
  porson?: Rival[];
}

/** Somebody in the finals. */
export interface Finalist extends Headed {
  u: number;
  name: string;
  cap: number;
  /** The last round that he has reached, from 1 on, and how it has ended. */
  r: number;
  lost?: boolean;
  won?: boolean;
}

export interface FinalsGroup {
  /** In the order in which the ladder ended. */
  o: Finalist[];
}

/** A line of the player's own fights: 1 won, 0 lost; against whom, and the points. */
export interface LadderLog {
  r: number;
  n: string;
  a: number;
}

/** A fight of the finals: 1, and who has beaten whom. */
export type FinalsRecord = readonly [kind: number, one: string, other: string];

/** One of the best of a period. */
export interface TopPlayer extends Pick<RankVO, 'name' | 'sex' | 'rank' | 'vip' | 'blueInfo'> {
  uid: number;
  head: number;
  hfrm: number;
  grade: number;
  cap: number;
  /** The title that the place has brought. */
  p2?: number;
  b?: string | number;
}

/** Whatever else the server has to say, each part by itself. */
export interface ArenaNews {
  /** Whom the player fights in the arena, as `App.campaign.addRobot` takes him. */
  copy?: Record<string, unknown>;
  /** He was beaten at once; nobody when that can't be done. */
  sweep?: { uid?: number };
  /** Whom the search on the ladder has found. */
  found?: Headed & { name: string };
  records?: { group: number; list: FinalsRecord[] };
  rank?: RankListVO;
  top?: TopPlayer[];
}

/** Raised with `found`. */
export const RIVAL_FOUND = 'CROSS_ARENA_FOUND';
/** Raised with `sweep`. */
export const RIVAL_SWEPT = 'ARENA_SWEPT';
/** Raised once the best of the last period are known. */
export const TOP_KNOWN = 'CROSS_ARENA_TOP_KNOWN';
