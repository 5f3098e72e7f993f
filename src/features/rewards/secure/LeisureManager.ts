/** How far the player is with the questions about a safe account. */
export interface SecureInfo {
  /** The questions were begun. */
  know?: boolean;
  /** 0 not answered, 1 answered, 2 the reward is taken. */
  status?: 0 | 1 | 2;
  /** The row of the reward: 2 for a player who knew everything. */
  right?: number;
}

/** `App.leisure` */
export class LeisureManager {
  secureInfo: SecureInfo | null = null;
}
