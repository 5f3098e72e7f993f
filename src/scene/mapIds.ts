/** The map of the first run. */
export const FIRST_RUN_MAP = 999;

const CHAPTER_MAPS = 100_000;

/** Each chapter has a map of its own. */
export function chapterMapId(chapter: number): number {
  return CHAPTER_MAPS + chapter;
}

const BOSS_MAPS = 200_000;

/** Where the player challenges the boss of a chapter. */
export function chapterBossMapId(chapter: number): number {
  return BOSS_MAPS + chapter;
}
