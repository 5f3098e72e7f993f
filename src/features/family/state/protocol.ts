import type { BlueInfo } from '#platform/game/QQHallSDKManager';

/** Offices in a family. Lists put the higher ones first. */
export const Office = { LEADER: 10, DEPUTY: 8, MEMBER: 0 } as const;

/** What the general request of a family does. */
export const Op = {
  /** Founds a family: its name. */
  FOUND: 1,
  /** Gives to the treasury: the place of the gift in `GIFTS`. */
  GIVE: 2,
  /** Gives a member an office: the member's id, and one of `Office`. */
  APPOINT: 3,
  /** Sends a member away: his or her id. */
  EXPEL: 4,
  /** Who may join: the power that it takes, and 1 where nobody has to be asked. */
  TERMS: 5,
  /** Raises the family, or its altar, with what the treasury holds. */
  RAISE_FAMILY: 6,
  RAISE_ALTAR: 7,
} as const;

/** What tasks count a gift to the treasury as. */
export const GIVING = 1901;

/** The kinds of entries in a family's log. */
export const Log = { JOINED: 1, LEFT: 2, GRADE: 3, ALTAR: 4, LEADER: 5, EXPELLED: 6 } as const;

export interface LogEntry {
  type: number;
  name?: string;
  grade?: number;
}

interface Face {
  uid: number;
  name: string;
  sex: number;
  head: number;
  hfrm: number;
  vip: number;
  /** Fighting power. */
  cap: number;
}

export interface Member extends Face {
  jobType: number;
  isOnline: boolean;
  /** The second of the last log-out. */
  lastOt: number;
  /** What he or she gave in this week. */
  week: number;
}

export interface Applicant extends Face {
  applyTime: number;
}

/** A family that takes members, as the list shows it. */
export interface FamilyEntry {
  familyId: string;
  name: string;
  grade: number;
  useBadge: number;
  bossName: string;
  membersNum: number;
  isLimitCap: boolean;
  limitCap: number;
  /** The player waits for its answer. */
  isAsked?: boolean;
  blueInfo?: BlueInfo;
}

/** A member who asks for a card of the five blessings. */
export interface CardWish extends Pick<Face, 'uid' | 'name' | 'sex' | 'head' | 'hfrm'> {
  item: Record<number, number>;
}
