/** A boss on the map of the palace, as the server tells of it. */
export interface PalaceBoss {
  id: number;
  /** Life left. */
  h?: number;
  [field: string]: unknown;
}

/** The bosses of the palace, whom all players fight in daily hours. */
export class PalaceBossInfo {
  /** Who stands on the wall of honour. */
  bigNames: string[] = [];
  /** Decides which rewards there are. */
  week = 1;
  /** Tokens that the player may still buy. */
  can_buy_count = 0;
  /** The bosses by their ids. */
  bossDict: Record<number, PalaceBoss> = {};
}

/** The bosses of the reborn. The names of most fields are the server's. */
export class TurnupBossInfo {
  /** Challenges left, and bought so far. */
  rbac = 0;
  rbec = 0;
  /** The server second until which nobody may challenge. */
  rbkt = 0;
  rbab = 0;
  rbhac = 0;
  boss: { bid: number; rban?: number; die?: number }[] = [];
}
