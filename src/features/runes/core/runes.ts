import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { goldFormOf, isGoldRune, RUNE_CHIP } from '#core/goods/runes';
import { ConfigConst } from '#core/tables/ConfigConst';

type Value = number | string;

/** A rune as its rules read it: goods at the client, a stack with its quality at the server. */
export interface Rune {
  id: number;
  tid: number;
  quality: number;
  /** Stars; of a gold rune its factor, in hundredths. */
  p1?: Value;
  /** All experience, the grade, and whether it is locked. */
  p2?: Value;
  p3?: Value;
  p4?: Value;
  /** Attributes that open with the grade, and those that came by luck. */
  p5?: Value;
  p6?: Value;
  /** Fighting power. */
  p7?: Value;
}

/** How many runes another one eats at once. */
export const MOST_MATERIALS = 10;

export const Lock = { ON: 1, OFF: 2 } as const;

/** What runes of a template start with, and how far they go. */
export function templateOf({ tid }: Pick<Rune, 'tid'>) {
  const template = TemplateManager.getGoodsTempsById(tid);
  const { name = '', p1, p2, p3, p4 } = template ?? {};
  return {
    name,
    attributes: Number(p1) || 0,
    experience: Number(p2) || 0,
    stars: Number(p3) || 0,
    mostStars: Number(p4) || 0,
  };
}

export const kindOf = ({ tid }: Pick<Rune, 'tid'>): number => Math.floor(tid / 100_000);
export const isChip = (rune: Pick<Rune, 'tid'>): boolean => kindOf(rune) === RUNE_CHIP;
export const isLocked = ({ p4 }: Rune): boolean => Number(p4) === Lock.ON;
/** Of one that nobody has yet, those that it will start with. */
export const starsOf = (rune: Rune): number => Number(rune.p1 ?? templateOf(rune).stars) || 0;
export const gradeOf = ({ p3 }: Rune): number => Number(p3) || 0;
export const experienceOf = ({ p2 }: Rune): number => Number(p2) || 0;

const GOLD_GRADES = 300;

/** The highest grade that so many stars allow; 0 for a count that the table lacks. */
export function starCap(stars: number): number {
  const caps = parseNotation(TemplateManager.getConfigValue(ConfigConst.RUNE_ONESTAR_MAXLEVEL), 'rows');
  return caps.findLast(([count]) => count === stars)?.[1] ?? 0;
}

export const gradeCap = (rune: Rune): number => (isGoldRune(rune) ? GOLD_GRADES : starCap(starsOf(rune)));

// Appended attributes: one more every twenty grades

const GRADES_APART = 20;

export const appendedAt = (grade: number): number => Math.floor(grade / GRADES_APART);

/** The grades that open so many of them. */
export const appendedGrades = (count: number): number[] =>
  Array.from({ length: count }, (_, place) => GRADES_APART * (place + 1));

export const appendedIds = ({ p5 }: Rune): number[] =>
  String(p5 ?? '')
    .split(',')
    .filter(Boolean)
    .map(Number);

/** An attribute that came by luck: its template, and how far it is. */
export interface RandomAttribute {
  attr: number;
  grade: number;
}

export function randomAttributes({ p6 }: Rune): RandomAttribute[] {
  return parseNotation(p6, 'rows')
    .filter((entry) => entry.length === 2)
    .map(([attr, grade]) => ({ attr, grade }));
}

export const writeRandom = (attributes: readonly RandomAttribute[]): string =>
  attributes.map(({ attr, grade }) => `${attr},${grade}`).join('|');

/** All gold runes are of one quality, whatever they were made of: their power tells them apart. */
const compare = (a: Rune, b: Rune): number =>
  a.quality - b.quality || (Number(a.p7) || 0) - (Number(b.p7) || 0) || gradeOf(a) - gradeOf(b);

/** Weaker ones first, as material is taken, and of the same the older one. */
export const byWeakness = (a: Rune, b: Rune): number => compare(a, b) || a.id - b.id;

/** The order of the bags. */
export const byStrength = (a: Rune, b: Rune): number => compare(b, a) || a.id - b.id;

export const hasGoldForm = ({ tid }: Pick<Rune, 'tid'>): boolean =>
  templateOf({ tid: goldFormOf(tid) }).name !== '';
