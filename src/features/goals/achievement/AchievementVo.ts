/** How far the player is with the running series of achievements. */
export class AchievementVo {
  /** The grade, and the points gathered towards the next one. */
  g = 0;
  cgp = 0;
  /** Claimed rewards by grade and line: `12_0`. */
  as: Record<string, number> = {};
  /** Set once the player has bought the advanced rewards. */
  sa = 0;
  /** The number of the series, and the second at which it ends. */
  sc = 0;
  et = 0;
}
