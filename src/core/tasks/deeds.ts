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
  /** A skill was raised, active or passive. */
  SKILL: 7,
  /** A slot of the gear was strengthened. */
  STRENGTHEN: 8,
  /** A gem was set into its place. */
  GEM: 9,
  /** The game was shared. */
  SHARE: 10,
  /** Somebody of another sect was provoked. */
  PROVOKE: 11,
  /** A boss of tales was defeated. */
  TALE: 12,
  /** A copy with materials was cleared, or swept. */
  STORES: 13,
  CHAPTER_BOSS: 52,
  /** Currency units were paid. */
  CHARGE: 99,
  /** The player stands further than before, in whatever `Measure` compares. */
  RISE: 100,
  /** Prizes were drawn. */
  DRAW: 10_003,
  // No task counts these.
  /** So much harm was done in one fight of many against a boss. */
  HARM: 10_000,
  /** A fight for a seat in the sect was won; the war for the throne, together with one's sect. */
  SEAT: 10_001,
  THRONE: 10_002,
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
  /** Levels cleared in the climb of the fairy suits. */
  FAIRY_CLIMB: 108,
  /** Levels of all active skills together, and of all passive ones. */
  SKILL_LEVELS: 109,
  PASSIVE_LEVELS: 110,
  /** The grade of the rebirths. */
  REBIRTH: 111,
  /** Merges of the immortal suit. */
  IMMORTAL_SUIT: 112,
  /** What the slots of the gear have together: grades of strengthening, grades of the gems set, stars. */
  STRENGTHENING: 113,
  GEMS: 114,
  STARS: 115,
  /** Floors cleared in the demons' tower. */
  DEMON_TOWER: 116,
  /** The grade of the realm. */
  REALM: 117,
  /** The furthest wave of the team copies. */
  TEAM_COPY: 118,
  /** Great arts that the player knows. */
  BIG_SKILLS: 119,
  /** Fashions that the player has. */
  FASHIONS: 124,
  /** Pills that the mounts have eaten. */
  MOUNT_PILLS: 131,
  /** 1 for members of a family. */
  FAMILY: 132,
  /** The grade of the prestige; 0 without a sect. */
  PRESTIGE: 133,
  /** The level of the partners. */
  PARTNER_LEVEL: 143,
  /** The level of the pets, how many of them follow the player, and the most stars that one has. */
  PET_LEVEL: 147,
  PETS: 148,
  PET_STARS: 149,
  /** Grades of the suits that are collected with worn gear. */
  COLLECTION: 189,
  /** 1 once the silver card was tried out, or bought. */
  CARD_TRIAL: 190,
  /** The level of the script of the gods. */
  GOD_SCRIPT: 912,
} as const;
