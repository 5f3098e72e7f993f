/** What the request of the fairy items asks for. */
export const FairyOp = {
  SEAT: 1,
  MERGE: 2,
  MELT: 3,
  KEEP_MERGING: 4,
  MERGE_ALL: 5,
  LOCK: 6,
} as const;
