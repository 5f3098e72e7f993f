import { growthSum } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { isGoldRune, normalFormOf } from '#core/goods/runes';
import { ConfigConst } from '#core/tables/ConfigConst';

/** As much of a rune as its formulas read. */
interface Rune {
  tid: number;
  quality: number;
}

/** A configuration entry as numbers. Those that are missing hold none. */
const rows = (name: string) => parseNotation(TemplateManager.getConfigValue(name), 'rows');

// Grades

const LOWEST_QUALITY = 2;

/** All experience up to a rune's level, in steps of 5. */
export function getRuneExp(level: number, quality: number, cap: number, maxLevel: number): number {
  if (level <= 0) return 0;
  if (level >= maxLevel) return cap;
  const scale = (rows(ConfigConst.RUNE_EXP_SCALE)[0]?.[quality - LOWEST_QUALITY] ?? 0) / 10_000;
  return 5 * Math.round((scale * 1000 * growthSum(level, 0.08333, 1.00996, 0.01042)) / 5);
}

/** The highest grade that any number of stars allows. */
const highestGrade = () => Math.max(0, ...rows(ConfigConst.RUNE_ONESTAR_MAXLEVEL).map(([, grade]) => grade));

/** All experience with which a grade begins. Gold runes learn as fast as the runes that they were made from. */
export function getTotalExp(rune: Rune, grade: number): number {
  const normal = isGoldRune(rune) && TemplateManager.getGoodsTempsById(normalFormOf(rune.tid));
  const quality = Math.max((normal || undefined)?.qua ?? rune.quality, LOWEST_QUALITY);
  return getRuneExp(grade, quality, Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY);
}

/** The grade that a rune reaches with so much experience, whatever its stars allow. */
export function getRuneGradeByExp(experience: number, rune: Rune): number {
  let [low, high] = [0, highestGrade()];
  while (low < high) {
    const middle = Math.ceil((low + high) / 2);
    if (getTotalExp(rune, middle) <= experience) low = middle;
    else high = middle - 1;
  }
  return low;
}

// Attributes

const HUNDRED = 100;

/**
 * A base attribute at a grade. `star` counts for gold runes alone, whose factor it is, in hundredths: a normal rune's stars
 * only let it rise further.
 */
export function runeAttrs(grade: number, quality: number, value: number, star: number): number {
  const factor = isGoldRune({ quality }) ? star / HUNDRED : 1;
  return Math.round(Number(value) * (1 + grade / 10) * factor);
}

const MILLION = 1_000_000;
const FIELDS = 7;

/** A rune's random attribute as text. Rates are written in percent, and stay so. */
export function runeRandomAttrs(
  level: number,
  value: string | number,
  attributeId: number,
): string | undefined {
  const kind = (Math.trunc(Number(attributeId)) % 100_000) / 1000;
  const curves = rows(ConfigConst.RUNE_RANDOM_ATTR_PARS);
  const curve = curves[kind >= 1 && kind <= 8 ? 0 : 1];
  if (curves.length < 2 || curve.length < FIELDS) return undefined;
  const [first, ratio, step, weight, power, times, base] = curve;
  const sum = growthSum(level, first / MILLION, ratio / MILLION, step / MILLION) * times;
  const factor = base / MILLION + (weight / MILLION) * sum ** (power / MILLION);
  const text = String(value);
  if (!text.includes('%')) return String(Math.trunc(Number(text) * factor));
  return `${(Number(text.replace('%', '')) * factor).toFixed(2)}%`;
}

// What composing makes of random attributes. Chances lie between 0 and 1.

/** The grade of an attribute that both runes have: it gains half of the lower one, and at least one. */
export function getRuneUpGrade(higher: number, sum: number, lower: number): number {
  return Math.min(higher + Math.max(1, Math.floor(lower / 2)), sum);
}

/** The chance that such an attribute rises. It is best when a small one joins a large one. */
export function getRuneUpAttrSucc(lower: number, sum: number): number {
  return Math.max(0.2, 1 - lower / Math.max(sum, 1) - sum / 200);
}

/** The chance that an attribute which only the second rune has comes to the first. */
export function getRuneNewAttrSucc(grade: number): number {
  return Math.max(0.3, 0.9 - grade / 50);
}
