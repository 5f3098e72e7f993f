/** The fighting power that players have when they come to a chapter. Whatever asks for power counts in these. */
const POWERS = [
  [1, 500],
  [9, 6000],
  [20, 12_500],
  [50, 28_000],
  [100, 90_000],
  [200, 220_000],
  [400, 480_000],
] as const;

/** Between the chapters of the table it rises evenly, and beyond the last one as between the last two. */
export function powerAt(chapter: number): number {
  const next = POWERS.findIndex(([reached]) => reached >= chapter);
  const index = Math.max(1, next < 0 ? POWERS.length - 1 : next);
  const [[from, low], [to, high]] = [POWERS[index - 1], POWERS[index]];
  return Math.round((low + ((high - low) * (chapter - from)) / (to - from)) / 100) * 100;
}
