type Milestones = readonly (readonly [chapter: number, value: number])[];

/** The fighting power that players have when they come to a chapter. Whatever asks for power counts in these. */
const POWERS: Milestones = [
  [1, 500],
  [11, 6000],
  [20, 13_000],
  [60, 42_000],
  [100, 85_000],
  [160, 170_000],
  [240, 306_000],
  [400, 565_000],
];

/** Between the chapters of the table it rises evenly, and beyond the last one as between the last two. */
export const powerAt = (chapter: number): number => Math.round(valueAt(POWERS, chapter) / 100) * 100;

/** With half of what players of a chapter have, a boss that is made for them just falls, and with a third it doesn't. */
const SAFE_SHARE = 2 / 3;
/** The power with which one beats such a boss alone, nearly always: what pages advise, and what dots wait for. */
export const safePowerAt = (chapter: number): number =>
  Math.round((SAFE_SHARE * powerAt(chapter)) / 100) * 100;

/** Up to here everybody may play, and learns the game. */
const FREE_CHAPTERS = 20;
/** So many chapters add as much again to what the first ones bring. */
const ANOTHER_SHARE = 260;

/** How many times as much there is to be found as in the first chapters: each step of growth takes more there. */
export const plentyAt = (chapter: number): number => 1 + Math.max(0, chapter - FREE_CHAPTERS) / ANOTHER_SHARE;

/** What a table says of a chapter. */
export function valueAt(milestones: Milestones, chapter: number): number {
  const next = milestones.findIndex(([reached]) => reached >= chapter);
  const index = Math.max(1, next < 0 ? milestones.length - 1 : next);
  const [[from, low], [to, high]] = [milestones[index - 1], milestones[index]];
  return low + ((high - low) * (chapter - from)) / (to - from);
}

/** From there on the way opens by so many chapters at a time. */
const STRETCH = 5;
const LAST_CHAPTER = 300;
/**
 * The last chapters of all stretches, each with the power that leads into it: what players have where it begins. Everybody
 * plays the first one.
 */
export const chapterLimits = (): [chapter: number, power: number][] =>
  Array.from({ length: 1 + (LAST_CHAPTER - FREE_CHAPTERS) / STRETCH }, (_, index) => {
    const chapter = FREE_CHAPTERS + index * STRETCH;
    return [chapter, index ? powerAt(chapter - STRETCH) : 0];
  });
