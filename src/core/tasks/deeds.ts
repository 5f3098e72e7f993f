/** What players do, as tasks count it: the `type` of a task's template. */
export const Deed = {
  /** A group of monsters on the road of a chapter. */
  STAGE: 1,
  /** Any boss, those of the chapters included. */
  BOSS: 2,
  KILL: 3,
  /** Better gear was put on. */
  WEAR: 4,
  SMELT: 5,
  /** A big skill was cast. Only the client sees that. */
  BIG_SKILL: 6,
  /** An active skill was raised. */
  SKILL: 7,
  CHAPTER_BOSS: 52,
} as const;
export type Deed = (typeof Deed)[keyof typeof Deed];
