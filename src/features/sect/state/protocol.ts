import type { BlueInfo } from '#platform/game/QQHallSDKManager';

/** What members ask the server for by one message. */
export const Op = {
  /** The members of the own sect. */
  MEMBERS: 1,
  JOIN: 2,
  DONATE: 3,
  /** Other opponents to provoke. */
  OPPONENTS: 4,
  PROVOKE: 5,
  SWEEP: 6,
  /** Somebody to fight for the head seat. */
  MATCH: 7,
  BUY_MATCH: 8,
} as const;
export type Op = (typeof Op)[keyof typeof Op];

/** The offices of a sect: its head, and the two behind him. */
export const Duty = { HEAD: 109, SECOND: 209, THIRD: 309 } as const;
export const DUTIES: readonly number[] = Object.values(Duty);

/** How the seat of the head stands. */
export const Seat = {
  /** Nobody has held it yet. */
  VACANT: 1,
  /** It is being fought for. */
  CONTEST: 2,
  HELD: 3,
} as const;

export interface SectMember {
  /** 0 or less for a placeholder. */
  uid: number;
  name: string;
  sex?: number;
  head?: number;
  hfrm?: number;
  vip?: number;
  /** The model of the dress. */
  b?: string | number;
  /** Fighting power. */
  cap: number;
  /** The grade of the prestige, and the title that comes with it. */
  fgrade: number;
  fsname?: string;
  /** 1 for those whom no list of members shows. */
  type?: number;
  blueInfo?: BlueInfo;
  /** Filled in by the list: 0 without an office. */
  dutyId?: number;
}

/** Somebody of another sect. */
export interface Opponent extends SectMember {
  fid: number;
  /** By what a victory brings more than usual. */
  lv: number;
}

/** A fight that was provoked, the attacker first. */
export interface ProvokeLog {
  date: string;
  fid1: number;
  duty1: number;
  fgrade1: number;
  name1: string;
  fid2: number;
  duty2: number;
  fgrade2: number;
  name2: string;
  result: number;
  /** Which of several texts tells it. */
  ran?: number;
}

export interface DutyRank {
  /** 0 without a place. */
  myrank?: number;
  /** Victories. */
  myscore?: number;
  /** First place first. */
  rank: { name: string; score: number }[];
}

/** What is told once: somebody's copy to fight, or what a sweep has brought. */
export interface SectNews {
  copy?: Record<string, unknown> & { name?: string; sex?: number; head?: number };
  kind?: number;
  /** Empty when there was nobody to beat. */
  sweep?: object;
  /** 1 once today's salary is paid. */
  dayfeat?: number;
  /** How often today each gift was made. */
  gifts?: number[];
}

/** Raised with the opponent for the head seat. */
export const HEAD_FOUND = 'MARTIALT_HEAD_FOUND';
