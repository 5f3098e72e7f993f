/** What the harmony boss and old bosses leave: it forges the armour, tunes it, and makes the strings sing. */
export const HarmonyGoods = {
  CHIME: 389_900_001,
  SAND: 389_900_002,
  REED: 389_900_003,
} as const;
