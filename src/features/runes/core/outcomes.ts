import { int } from '#core/globals';
import { goldFormOf, isGoldRune } from '#core/goods/runes';
import {
  getRuneGradeByExp,
  getRuneNewAttrSucc,
  getRuneUpAttrSucc,
  getRuneUpGrade,
  getTotalExp,
} from '#scene/formulas/runes';
import {
  experienceOf,
  gradeCap,
  gradeOf,
  type RandomAttribute,
  type Rune,
  randomAttributes,
  starsOf,
  templateOf,
} from './runes.ts';

// What comes of runes. Screens foretell it, and the server carries it out.

/** What a rune gives to another one that eats it. */
const foodIn = (rune: Rune): number => experienceOf(rune) + templateOf(rune).experience;
const total = (values: readonly number[]): number => values.reduce((sum, value) => sum + value, 0);

/** A rune that eats others: all experience, also beyond its highest grade, and the grade that it reaches. */
export function fed(rune: Rune, materials: readonly Rune[]): { experience: number; grade: number } {
  const experience = experienceOf(rune) + total(materials.map(foodIn));
  const reached = Math.max(getRuneGradeByExp(experience, rune), gradeOf(rune));
  return { experience, grade: Math.min(reached, gradeCap(rune)) };
}

/** Whether a meal brings at least one grade. Dots ask it often, and needn't know how many. */
export const risesBy = (rune: Rune, materials: readonly Rune[]): boolean =>
  gradeOf(rune) < gradeCap(rune) &&
  experienceOf(rune) + total(materials.map(foodIn)) >= getTotalExp(rune, gradeOf(rune) + 1);

/** The stars of a rune that eats its like. They may be more than it can have. */
export function starred(rune: Rune, materials: readonly Rune[]): number {
  return starsOf(rune) + total(materials.map((one) => starsOf(one) - templateOf(one).stars + 1));
}

/** A random attribute of the rune to come, and the chance in percent that it comes so. */
export interface Promised extends RandomAttribute {
  change: 'kept' | 'raised' | 'new';
  success: number;
  /** The grade that it keeps when luck fails; 0 for one that then doesn't come at all. */
  before: number;
}

const percent = (chance: number): number => int(100 * chance);

/** The first rune keeps what it has. What the second one has joins it, or raises it. */
export function mixed(first: Rune | undefined, second: Rune | undefined): Promised[] {
  const own = (first ? randomAttributes(first) : []).map(
    ({ attr, grade }): Promised => ({ attr, grade, before: grade, change: 'kept', success: 100 }),
  );
  const added: Promised[] = [];
  for (const { attr, grade } of second ? randomAttributes(second) : []) {
    const match = own.find((one) => one.attr === attr);
    if (!match) {
      const success = percent(getRuneNewAttrSucc(grade));
      added.push({ attr, grade, before: 0, change: 'new', success });
      continue;
    }
    const [higher, lower] = [Math.max(grade, match.before), Math.min(grade, match.before)];
    const sum = higher + lower;
    match.grade = getRuneUpGrade(higher, sum, lower);
    match.change = 'raised';
    match.success = percent(getRuneUpAttrSucc(lower, sum));
  }
  return [...own, ...added];
}

const ONE = 100;
const factorOf = (rune: Rune): number => (isGoldRune(rune) ? starsOf(rune) : ONE);

/** The least and the most of the factor, in hundredths, that two runes make together. */
export function mixedFactor(first: Rune, second: Rune): readonly [least: number, most: number] {
  const factors = [factorOf(first), factorOf(second)];
  const highest = Math.max(...factors);
  const golden = [first, second].filter(isGoldRune).length;
  if (!golden) return [ONE, ONE];
  const bothCount = highest === ONE ? golden === 2 : factors.every((factor) => factor > ONE);
  return bothCount ? [highest + 2, highest + 4] : [highest + 1, highest + 2];
}

/** The gold rune that two runes become; nothing when the first one has no golden form. */
export function composed(
  first: Rune,
  second: Rune,
): { tid: number; experience: number; grade: number } | undefined {
  const tid = isGoldRune(first) ? first.tid : goldFormOf(first.tid);
  const template = templateOf({ tid });
  if (!template.name) return undefined;
  const own = isGoldRune(first) ? experienceOf(first) : foodIn(first) - template.experience;
  const experience = Math.max(0, own + foodIn(second));
  return { tid, experience, grade: getRuneGradeByExp(experience, first) };
}
