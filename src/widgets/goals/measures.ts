export const CELL = 62;
const GAP = 12;
const LINE = 2 * CELL + GAP;
const GRADE = 98;

/** How a track is laid out, for those who line up with it. */
export const TRACK = {
  /** The height of a row with the gap that follows it. */
  row: 94,
  /** The width of a grade. */
  grade: GRADE,
  gap: GAP,
  /** The width of a line of rewards, and where each line begins. */
  line: LINE,
  free: GRADE,
  paid: GRADE + LINE + 2 * GAP + 1,
} as const;
