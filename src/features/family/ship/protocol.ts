import type { Sailor } from '../state/FamilyWarShipInfo.ts';

/** What `FamilyMsgProxy.warShipStore` does. */
export const Store = {
  /** Stores so much timber. */
  TIMBER: 1,
  /** Opens the trophy chests. */
  CHESTS: 2,
  /** Claims a weekly reward; they count from 1. */
  WEEK: 3,
  /** Buys the ship. */
  ACTIVATE: 4,
} as const;

/** What `FamilyMsgProxy.warShipStage` does. */
export const Stage = {
  RAISE: 1,
  /** Gives somebody a seat: its key, and who it is. 0 vacates it. */
  SEAT: 2,
} as const;

/** What `BattleshipMsgProxy.sendBattleshipAtk` does. */
export const Fight = { START: 1, REPORTS: 2 } as const;

/** What a ship is worth in a fight. */
export interface ShipAttributes {
  grade: number;
  hp: number;
  hd: number;
}

export interface ShipFamily {
  familyname: string;
  useBadge: number;
}

/** A fight as the server has resolved it. */
export interface FightRecord {
  /** The hits: side, damage, and whom each has killed, as "1,50,0|2,30,8,9". */
  warProcess?: string;
  score?: number;
  win?: number | boolean;
  atkAttr?: Partial<ShipAttributes>;
  atkFamily?: Partial<ShipFamily>;
  atkPlayerList?: Record<string, Sailor | null>;
  defAttr?: Partial<ShipAttributes>;
  defFamily?: Partial<ShipFamily>;
  defPlayerList?: Record<string, Sailor | null>;
}
