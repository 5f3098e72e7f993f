import { Language } from '../text/Language.ts';
import { NumberUtil } from '../text/NumberUtil.ts';

/** How far the way to the next grade has been gone. */
export interface LevelProgress {
  have: number;
  /** What the next grade needs; 0 at the top. */
  need: number;
  /** The whole part, 100 at the top. */
  percent: number;
  /** "380/1000", or "MAX". */
  text: string;
}

/** From what has been gathered since the present grade, and a curve that tells all that leads up to a grade. */
export function levelProgress(
  have: number,
  grade: number,
  top: number,
  total: (grade: number) => number,
): LevelProgress {
  if (grade >= top) return { have, need: 0, percent: 100, text: Language.getString('public014') };
  const need = total(grade + 1) - total(grade);
  const percent = Math.min(Math.floor((100 * have) / need), 100);
  // A player past this grade has gathered more than it takes: the text ends at the need.
  const text = Language.getString('112', written(Math.min(have, need)), written(need));
  return { have, need, percent, text };
}

const written = NumberUtil.grouped;
