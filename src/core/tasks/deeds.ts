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
  /** The player stands further than before, in whatever `Measure` compares. */
  RISE: 100,
} as const;
export type Deed = (typeof Deed)[keyof typeof Deed];

/** Where players stand, for tasks that compare it instead of counting deeds: further values of `type`. */
export const Measure = {
  LEVEL: 101,
  /** Chapters that lie behind the player. */
  CHAPTERS: 102,
  POWER: 103,
  /** Days with a log-in. */
  DAYS: 104,
  /** Active skills learnt. */
  SKILLS: 105,
  /** The qualities of all worn gear together. */
  GEAR_QUALITY: 106,
  /** The grade of the player's achievements. */
  ACHIEVEMENT: 107,
} as const;
