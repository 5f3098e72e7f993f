import type { GoodsInfo } from '#core/data/GoodsInfo';
import type { RankVO } from '#core/ranks/records';
import type { SeatPlayer } from '#widgets/teams/PlayerSeat';

/** How the player's own couple stands in the arena. */
export class CpArenaInfo {
  /** The second with which the week of the arena began; 0 until the server has told. */
  t = 0;
  /** 1 once the couple has entered. */
  ir = 0;
  /** Challenges left, and the second from which the next one is waited for; those bought today. */
  nc = 0;
  ls = 0;
  nb = 0;
  /** The second of the last free refresh. */
  ft = 0;
  mypoint = 0;
  myrank = 0;
  cspoint = 0;
  csrank = 0;
  cpoint = 0;
  /** What the last victory has brought, to the player and to the couple. */
  gp = 0;
  gcs = 0;
  /** The partner's fighting power. */
  cap = 0;
  /** The dan whose reward waits, and 1 once it was taken. */
  s = 0;
  a = 0;
  /** The partner, as head cells show somebody. */
  vip = 0;
  sex = 1;
  head = 0;
  hfrm = 0;
  hfGrade = 0;
  hGrade = 0;
}

/** A couple to challenge. */
export interface Rivals {
  id: number;
  two: readonly [SeatPlayer, SeatPlayer];
  /** The power of both, their score, and what a victory brings the player's own couple. */
  cap: number;
  point: number;
  gain: number;
  /** The place in the list, from 1 on. */
  index?: number;
}

/** A player of a ranking, or a couple. */
export class CpRankVo {
  rank = 0;
  /** The key of its list. */
  type = '';
  score = 0;
  uid: number | string = 0;
  name = '';
  name1 = '';
  name2 = '';
}

/** A page of one of the arena's rankings. */
export class CpRankListVo {
  score = 0;
  order = 0;
  /** `GApp.timer`, and the server's second, when it came. */
  rtime = 0;
  utime = 0;
  readonly list: CpRankVo[] = [];
  /** Two players in place of a list: the champions. */
  readonly cpRole1: Partial<RankVO> = {};
  readonly cpRole2: Partial<RankVO> = {};
  /** The stars of their tokens, by kind. */
  param?: Record<string, number>;

  constructor(public type: string) {}
}

/** One of the arena's dans. */
export interface CpArenaDanVo {
  index: number;
  score: number;
  name: string;
  reward: readonly GoodsInfo[];
}
