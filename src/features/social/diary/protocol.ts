/** How an entry or a claim went. */
export const DiaryCode = { DONE: 1, CLAIMED: 2, NOT_REACHED: 3, LATER: 4 } as const;

/** A line of the diary: who wrote it, and the words. */
export interface DiaryLine {
  n: string;
  s: string;
}

export const LONGEST_ENTRY = 60;
