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
