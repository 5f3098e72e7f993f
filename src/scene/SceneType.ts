/** The kinds of maps that the scene itself tells apart. Features name those of their own maps. */
export const SceneType = {
  /** The map that the player comes home to. */
  CHAPTER: 1,
  /** Where a chapter's boss is fought. */
  CHAPTER_BOSS: 7,
  SECT_BATTLE: 10,
  CROSS_ARENA: 11,
  FAIRYLAND: 44,
  ACTIVITY_TEAM: 54,
  SEASON_COPY: 66,
  SEASON_BOSS: 67,
  /** Players meet there and fight a boss together; no feature leads to it. */
  MEETING: 900,
  /** The first run of a new player, played by a script. */
  FIRST_RUN: 999,
} as const;
