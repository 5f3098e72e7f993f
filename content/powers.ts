type Milestones = readonly (readonly [chapter: number, value: number])[];

/** The fighting power that players have when they come to a chapter. Whatever asks for power counts in these. */
const POWERS: Milestones = [
  [1, 500],
  [9, 6000],
  [20, 12_500],
  [50, 28_000],
  [100, 90_000],
  [200, 220_000],
  [400, 480_000],
];

/** Between the chapters of the table it rises evenly, and beyond the last one as between the last two. */
export const powerAt = (chapter: number): number => Math.round(valueAt(POWERS, chapter) / 100) * 100;

/** What a table says of a chapter. */
export function valueAt(milestones: Milestones, chapter: number): number {
  const next = milestones.findIndex(([reached]) => reached >= chapter);
  const index = Math.max(1, next < 0 ? milestones.length - 1 : next);
  const [[from, low], [to, high]] = [milestones[index - 1], milestones[index]];
  return low + ((high - low) * (chapter - from)) / (to - from);
}

/** Up to here everybody may play, and then so many chapters more at a time. */
const FREE_CHAPTERS = 20;
const STRETCH = 10;
const LAST_CHAPTER = 300;
/** The share of a stretch's own power with which it opens: somebody who leaves much undone gets on, too. */
const ENOUGH = 0.75;

/** Stretches of chapters, each with the power that leads into it. The first one has that of the second, as everybody reads it. */
export const chapterLimits = (): [chapter: number, power: number][] =>
  Array.from({ length: 1 + (LAST_CHAPTER - FREE_CHAPTERS) / STRETCH }, (_, index) => {
    const chapter = FREE_CHAPTERS + index * STRETCH;
    return [chapter, Math.round((ENOUGH * powerAt(Math.max(chapter, FREE_CHAPTERS + STRETCH))) / 100) * 100];
  });
