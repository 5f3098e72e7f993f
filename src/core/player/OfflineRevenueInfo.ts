/** What the character earned while the player was away, or idle. */
export class OfflineRevenueInfo {
  gold?: number;
  /** Experience. */
  gp?: number;
  fairyism?: number;
  stone?: number;
  /** Goods of the gold pig. */
  gwz?: number;
  /** All other goods together. */
  ic?: number;
  /** Seconds. */
  time?: number;
  /** The level before. */
  grade?: number;
  /** 0 begins the lesson about it. */
  isFirst?: number;
  /** The tasks are shown in place of the earnings. */
  isoffline?: number | boolean;
  /** 1 for earnings of the leisure map. */
  isLeisure?: number;
}
