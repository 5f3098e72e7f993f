import { type ChapterBand, chapterBands } from '#core/tasks/chapterLimit';

/** The stretch of chapters that a chapter lies in. */
export interface Stretch {
  /** Its place, counted from 0. */
  index: number;
  /** Its last chapter. */
  chapter: number;
  /** The fighting power it asks for, and what the next one does. */
  power: number;
  nextPower: number;
  /** Nothing comes after it. */
  last: boolean;
}

const NONE: ChapterBand = [0, 0];

export function stretchOf(chapter: number, bands: readonly ChapterBand[] = chapterBands()): Stretch {
  const end = bands.length - 1;
  const [lastChapter, lastPower] = bands[end] ?? NONE;
  const found = bands.findIndex(([limit]) => limit >= chapter);
  const index = found < 0 ? Math.max(0, end) : found;
  const [limit, power] = bands[index] ?? NONE;
  const nextPower = bands[index + 1]?.[1] ?? power;
  if (found < 0) return { index, chapter: lastChapter, power: lastPower, nextPower: lastPower, last: true };
  return { index, chapter: limit, power, nextPower, last: chapter >= lastChapter };
}
