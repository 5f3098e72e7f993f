import type { GoodsInfo } from '#core/data/GoodsInfo';

// Wheels whose spins are given, not bought, and on which some prizes come as cards or by post.

/** Somebody has won something. */
export interface TurntableNotice {
  name: string;
  gid: number;
}

/** A prize with a card or an address. */
export interface TurntableRecord {
  tempId: number | string;
  name: string;
  account?: string;
  pswd?: string;
  /** The day on which it was won. */
  time?: string;
}

/** The player's state at a wheel, as the server last told of it. */
export class TurntableVO {
  /** Spins that are left. */
  haveget = 0;
  notices: TurntableNotice[] = [];
  /** They come when they are asked for. */
  records: TurntableRecord[] | null = null;
  /** The sector that the last spin has won, from 1. */
  result = 0;
  /** How many records the player has looked at; none before the first look. */
  seen: number | undefined;

  get hasNewRecords(): boolean {
    return this.seen !== undefined && (this.records?.length ?? 0) > this.seen;
  }
}

/** What a message brings. Only the answer to a spin has a `result`. */
export type TurntableNews = Partial<Pick<TurntableVO, 'haveget' | 'notices' | 'records' | 'result'>>;

export type Prizes = readonly GoodsInfo[];
