import { int } from '#core/globals';
import { Language } from '#core/text/Language';
import { getTotalExp } from '#scene/formulas/runes';
import { experienceOf, gradeCap, gradeOf, type Rune } from './runes.ts';

const FULL = 100;

interface Progress {
  text: string;
  /** How much of the way to the next grade is done. */
  percent: number;
}

/** How far a rune is from the grade that it has to the next one; another grade and experience foretell. */
export function progressOf(rune: Rune, grade = gradeOf(rune), experience = experienceOf(rune)): Progress {
  if (grade >= gradeCap(rune)) return { text: 'MAX', percent: FULL };
  const start = getTotalExp(rune, grade);
  const [done, all] = [experience - start, getTotalExp(rune, grade + 1) - start];
  return {
    text: Language.getString('public022', done, all),
    percent: Math.min(int((done / all) * FULL), FULL),
  };
}
