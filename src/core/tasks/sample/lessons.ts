/** The tasks of the realm's main line that the tutorial has something to say about. Ids rise along the line. */
export const lessonTask = {
  wear: 14_002,
  chapterBoss: 14_003,
  skill: 14_004,
  bigSkill: 14_006,
  newPlot: 14_007,
  wearMore: 14_008,
  automatic: 14_010,
} as const;

/**
 * Lessons that begin with a task, by the task's negated id, and lists of tasks that lessons ask about. The lessons of
 * features to come have their places further along the line.
 */
export const taskLessons = {
  ID_ROLE_ARRAY: [-lessonTask.wear, -lessonTask.wearMore],
  /** After the lesson of these tasks the player is led to the reward. */
  ID_ROLE_GETREWARD_ARRAY: [lessonTask.wear, lessonTask.wearMore] as number[],
  ID_CLICK_TASKS_BAR_ARRAY: [-lessonTask.chapterBoss, -lessonTask.newPlot],
  ID_ACTSKILLUPGRADE_1: -lessonTask.skill,
  ID_UNIQUE_SKILL: -lessonTask.bigSkill,
  ID_AUTO_TASK: -lessonTask.automatic,
  /** Tasks that open a new part of the story. */
  ID_NEW_PLOT_ARRAY: [lessonTask.newPlot] as number[],

  ID_TURNUP_TO_50: -14_040,
  ID_BIG_SKILLS: -14_045,
  ID_BOSS_CAM: -14_050,
  ID_JOIN_FAMILY: -14_055,
  ID_MOUNT_ACTIVATE: -14_060,
  ID_GEM_MOUNT: -14_065,
  ID_PRIVILEGE: -14_070,
  ID_AVTIVE_GOD: -14_075,
  ID_CELESTIAL_PET_STAR: -14_080,
  ID_MULTIPLAYER_COPY: -14_085,
  ID_JOIN_MARTIALART: -14_090,
  ID_MARTIALART_CHALLENGE: -14_095,
  ID_ROLE_PRESTIGEBTN: -14_100,
  ID_FAIRY_SUIT: -14_105,
  ID_STORE_IMM_SUIT: -14_110,
  ID_WEALTHDISH: -14_115,
  ID_REINCARNATE: -14_120,
  ID_BOSS_MULTI: [] as number[],
  ID_CELESTIAL_ACTIVE: [] as number[],
  ID_CELESTIAL_PARTNER_CLOSE_ARRAY: [] as number[],
  ID_CELESTIAL_PET: [] as number[],
  ID_CELESTIAL_PET_ACTIVE: [] as number[],
  ID_DEMON_TOWER_ARRAY: [] as number[],
  ID_EXP_USE: [] as number[],
  ID_ROLE_GATHER_ARRAY: [] as number[],
  ID_ROLE_SUIT_ARRAY: [] as number[],
  ID_STRENGTHEN_ARRAY: [] as number[],
};
