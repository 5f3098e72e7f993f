/** What players do in a season, beyond the deeds that everybody counts. */
export const SeasonDeed = {
  /** A level of the climb was cleared. */
  LEVEL: 30_515,
  /** The beast of the season was fought. */
  HUNT: 30_516,
} as const;
