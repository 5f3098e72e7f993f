/** What a gem request does. */
export const GemOp = { INLAY: 1, REMOVE: 2, MERGE: 3, MERGE_UP: 4, INLAY_ALL: 5, MERGE_ALL: 6 } as const;

/** What a star request does. */
export const StarOp = { TRY: 1, PERFECT: 2, ALL: 3 } as const;
