/** Points of a new player's way that are reported to the platform. */
export const ProgressType = {
  TYPE_20: 20,
  TYPE_30: 30,
  TYPE_40: 40,
  TYPE_50: 50,
} as const;
