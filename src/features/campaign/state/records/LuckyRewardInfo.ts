/** The two rolls at the end of a fight against a palace or season boss: one for all, one for VIP players. */
export class LuckyRewardInfo {
  /** What the player has rolled. */
  normalMyPoint = 0;
  v8MyPoint = 0;
  /** The server seconds at which the rolls end. */
  tenSecCountDown = 0;
  twentySecCountDown = 0;
  /** The player has rolled. */
  v0Clicked = false;
  v8Clicked = false;
  /** Who has won. */
  name_roll?: string;
  vip_name_roll?: string;
}
