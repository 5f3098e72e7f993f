/** The player's lotus lantern. */
export class LotusLanternManager {
  /** 0 while the player has none. */
  level = 0;
  /** The button at the left has pointed at itself: once is enough. */
  hasHinted = false;
}
