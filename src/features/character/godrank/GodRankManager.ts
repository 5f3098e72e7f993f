/** How many god ranks the player has reached. */
export interface GodRankInfo {
  currPro: number;
}

export class GodRankManager {
  readonly info: GodRankInfo = { currPro: 0 };
}
