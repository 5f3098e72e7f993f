import type { RankVO } from '#core/ranks/records';

/** The ranking of those who give. */
export const SENDING_RANK = 'rose_charm_sending_rank';

/** Milliseconds for which a ranking of the feast is new. */
export const NEW_RANKING = 2999;

/** What a bag of a ranking applies to. */
export const CharmList = { EVERY: 0, MAIN: 1, FANS: 2 } as const;

/** A place that nobody holds, in a list of the server. */
export const VACANT = -1;

/** What a request for one of the bags does. */
export const CharmOp = { SEND: 1, CALL: 2, CLAIM: 5 } as const;

/** A place of the feast's rankings. */
export interface CharmEntry extends Partial<RankVO> {
  rank: number;
  /** Of the first place: how many have given roses, and who gave the most. */
  assistNum?: number;
  itemData?: CharmEntry[];
  /** What the place brings. */
  award?: readonly { tid: number; count: number }[];
  /** How it is shown: in a short line, for which list, in bright colours. */
  p1?: number;
  p2?: number;
  colorType?: number;
}

/** Roses given or received, or somebody who would like some. */
export interface RoseRecord {
  uid: number;
  name: string;
  sex?: number;
  num?: number;
  /** The server's second. */
  time: number;
}
