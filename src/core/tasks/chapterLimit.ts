import { parseNotation } from '../data/notation.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { ConfigConst } from '../tables/ConfigConst.ts';

/** What everybody may play, however weak. */
const FIRST_LIMIT = 20;

/** The first chapters teach the game, one by one: nobody rolls past them. */
export const FIRST_CHAPTERS = 20;

/** The highest chapter of a stretch, and the fighting power that leads beyond it. */
export type ChapterBand = readonly [chapter: number, power: number];

/** By rising chapter; none before the server's configuration is there. */
export function chapterBands(): ChapterBand[] {
  const text = TemplateManager.getConfigValue(ConfigConst.TASK_CHAPTER_LIMIT);
  return parseNotation(text, 'rows') as unknown as ChapterBand[];
}

/** Whether the road ends before a chapter. */
export function isPastRoad(chapter: number, bands: readonly ChapterBand[] = chapterBands()): boolean {
  return bands.length > 0 && chapter > bands[bands.length - 1][0];
}

export interface ChapterLimit {
  /** The last chapter that the power admits. */
  chapter: number;
  /** The power that the next one needs. */
  power: number;
}

export function chapterLimit(power: number, bands: readonly ChapterBand[] = chapterBands()): ChapterLimit {
  const next = bands.findIndex((band) => band[1] > power);
  const [last, most] = bands.at(-1) ?? [FIRST_LIMIT, 0];
  if (next < 0) return { chapter: last, power: most };
  return { chapter: next ? bands[next - 1][0] : FIRST_LIMIT, power: bands[next][1] };
}

/** VIP grade, and the chapter up to which it rolls. */
export function rollSteps(): { vip: number; chapter: number }[] {
  const values = parseNotation(TemplateManager.getConfigValue(ConfigConst.beat_chapter_vip), 'numbers');
  return values.flatMap((vip, i) => (i % 2 ? [] : [{ vip, chapter: values[i + 1] ?? 0 }]));
}

/** How far a VIP grade lets the chapter rolls go. */
export function rollLimit(vip: number): number {
  return rollSteps().findLast((step) => step.vip <= vip)?.chapter ?? 0;
}
