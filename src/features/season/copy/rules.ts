/** Levels of a chapter, as many as there are stops on its road. */
export const CHAPTER = 20;

/** The privilege of more challenges a day. */
export const MORE_CLIMBS = 202;

/** What can be asked of a climb, by the places of its bags: the next chapter, or the next level without a fight. */
export const CopyBag = { CHAPTER: 0, DUEL: 1 } as const;

export const levelPrize = (level: number): string => `1206_${level}`;

/** Whether all levels of the chapter are cleared, and another one follows. */
export const mayGoOn = (cleared: number, chapter: number, chapters: number): boolean =>
  cleared >= chapter * CHAPTER && chapter < chapters;
