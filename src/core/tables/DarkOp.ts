/** What a request about dark suits asks for. */
export const DarkOp = {
  /** Raises a suit. */
  SUIT: 1,
  /** Puts a suit into a place of the fight. */
  PLACE: 2,
  /** Takes the dark form by one of its skills, and with 0 leaves it. */
  FORM: 3,
  /** Raises a part of a dark cloth. */
  PART: 4,
} as const;
export type DarkOp = (typeof DarkOp)[keyof typeof DarkOp];
