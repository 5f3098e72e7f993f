/** Limits of the hijacking. */
export const HijackingConst = {
  /** Seconds between two entries to a boss map. */
  C_MAP_ENTER_TIME: 10,
  C_MAX_HJ_LEVEL: 30,
  /** Cap of another player's combined progress: all stages of all levels. */
  C_MAX_SERVER_LEVEL: 300,
} as const;
