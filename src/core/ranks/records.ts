import type { RankType } from '../tables/RankType.ts';

/** Names a ranking. Some lists are told apart by a number or an activity behind the name. */
export type RankKey = (typeof RankType)[keyof typeof RankType] | (string & {});

/** One place of a ranking. What else a list knows of its players, its screen declares. */
export interface RankVO {
  uid: number | string;
  name: string;
  sex?: number;
  rank: number;
  score: number;
  vip?: number;
  head?: number;
  hfrm?: number;
  /** What they wear: the models of body, weapon and wings. */
  b?: number | string;
  w?: number | string;
  wing?: number | string;
  /** The title that they wear. */
  apid?: number;
  /** The supreme cards that they have: 1 silver, 2 gold, 3 point. */
  cards?: readonly number[];
  /** The platform's badge. */
  blueInfo?: { bluegrade: number; bluetype: number };
  /** Looks of companions: pet, partner, fire and sword. */
  pet?: number | string;
  fere?: number | string;
  fire?: number | string;
  sword?: number | string;
}

/** Somebody of whom a ranking may tell no more than the name. */
export type RankedPlayer = Pick<RankVO, 'name'> & Partial<RankVO>;

/** A ranking of the rank screens. */
export interface RankListVO {
  type: RankKey;
  /** First place first. */
  list: RankVO[];
  /** The player's own place; 0 without one. */
  order?: number;
  /** The player's own value. */
  score?: number;
  /** `GApp.timer` when it came. */
  rtime?: number;
}

/** A ranking of an event or a feature. */
export interface GeneralRank {
  rankType: RankKey;
  /** The activity whose ranking it is. */
  aid?: number;
  rank: (RankVO & { award?: { tid: number; count: number }[]; avatar?: unknown })[];
  myrank?: number;
  myscore?: number;
  /** When it came: by `GApp.timer`, and the server's second. */
  rtime?: number;
  utime?: number;
}

/** A family in a ranking, and who leads it. */
export interface FamilyPlace extends Pick<RankVO, 'score' | 'blueInfo'> {
  familyName: string;
  bossName: string;
  bossSex: number;
  bossHead: number;
  bossHF: number;
  bossUserId: number | string;
}

export interface FamilyRank {
  type: RankKey;
  rankList: FamilyPlace[];
  /** The place and the value of the player's family. */
  rank?: number;
  score?: number;
  rtime?: number;
}

/** A ranking by achievement points. */
export type AchievementRank = RankListVO;
