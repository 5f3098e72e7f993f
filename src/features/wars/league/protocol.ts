import type { Headed } from '#widgets/base/HeadCell';

/** Somebody in a seat of the league. Without a `uid` the seat is empty. */
export interface LingXiaoMemberVo extends Omit<Headed, 'head'> {
  /** Which seat it is: one of `Seat`. */
  type: number;
  uid?: number;
  name?: string;
  head?: number;
  vip?: number;
  cap?: number;
  /** The league that the holder belongs to, and what the seat is called. */
  league_name?: string;
  master_name?: string;
  /** What the holder wears. */
  b?: number | string;
  w?: number | string;
  wing?: number | string;
  /** A red bag of the holder waits for the player. */
  bag?: number;
  /** Who has opened one today. */
  got?: RedBagRecord[];
}

export interface RedBagRecord {
  name: string;
  gold: number;
}

/** A kind of treasure, and how often the player may still claim it. */
export interface PavilionRow {
  type: number;
  count: number;
  /** This week's is the player's already. */
  taken?: number;
}

/** Who leads the tower. */
export interface TowerHolder {
  user_id: number;
  name: string;
  sex: number;
  head: number;
  usehf: number;
  fc: number;
  score: number;
  storey: number;
}

export interface TowerInfo {
  /** The server second at which the climb ends. */
  et?: number;
  /** Where the boss stands, and the last storey that the player has finished. */
  storey?: number;
  my_storey?: number;
  /** Challenges left, those bought today, and the server second at which the next one is back. */
  num?: number;
  today_buy_num?: number;
  reply_time?: number;
  /** -1 while nobody has struck it. */
  boss_hp?: number;
  ws_user?: Partial<TowerHolder>;
}

export interface PeachPool {
  /** How far each peach has grown. */
  ps: number[];
  /** Which ones the player has picked, a bit each. */
  rev: number;
  /** How often the pool was watered today. */
  wc: number;
}
