import { MasterType } from '../tables/MasterType.ts';

/**
 * The sum of the first `count` terms of a sequence that begins with `first` and goes on with the last term times
 * `ratio` plus `step`.
 */
export function growthSum(count: number, first: number, ratio: number, step: number): number {
  if (ratio === 1) return count * first + (step * count * (count - 1)) / 2;
  const powers = (1 - ratio ** count) / (1 - ratio);
  return first * powers + (step / (1 - ratio)) * (count - powers);
}

/** A value at a grade. The base is the value of grade 1, where the curve has one. */
export type Curve = (grade: number, base: number, ...more: number[]) => number;

/**
 * How things grow. Screens, red dots and the server read the same curves, so that a price shown is the price paid.
 * A system that grows in its own way has a row of its own.
 */
const curves = {
  attribute: (grade, base) => base * grade,
  cost: (grade, base) => base * (1 + Math.floor(grade / 10)),
  /** All experience up to the grade; a base of 1 asks for 100 at first. */
  experience: (grade, base) => base * 100 * growthSum(grade, 1, 1.05, 1),

  /** The same for companions, who need 10 more for each level than for the last. */
  companionExperience: (level, base) => base * level * (95 + 5 * level),
  /** Spirits take longer to wake, and then rise by steps of 20 more. */
  spiritExperience: (level, base) => base * level * (140 + 10 * level),

  /** Combat talismans begin quickly. Each grade asks for 10 more than the last one. */
  talismanExperience: (grade, base) => base * grade * (45 + 5 * grade),

  /** By the crystal's age in years: ten thousand times as old, it is worth ten times as much. */
  soulCrystal: (year, base) => base * (Math.max(year, 10) / 10) ** 0.25,
  /** By companion line. */
  companion: (grade, base, line) => {
    const [a, r, b, c, e, n] = companions[line] ?? companions[0];
    return grade && base * c * (growthSum(grade, a, r, b) * n) ** e;
  },
  /** By quality. */
  childSkill: (grade, base, quality) => {
    const [c, p] = childSkills[quality] ?? [0, 0];
    return grade && base * (p + c * (growthSum(grade, 0.020833, 1.015151, 0.020833) * 1000) ** 0.809715);
  },
  /** By months. Gifted children make more of each: their gift counts in percent. */
  childAge: (months, base, gift) => (base * months * gift) / 100,
  /** By kind, of which some sub kinds grow in their own way. */
  talismanCard: (grade, base, kind, sub) => {
    const [c, p] = talismanCards[`${kind}_${sub}`] ?? talismanCards[kind] ?? [0, 0];
    return grade && base * (p + c * (growthSum(grade, 0.006944, 1.000111, 0.006944) * 500) ** 0.633906);
  },
} satisfies Record<string, Curve>;

const companions: Record<number, [a: number, r: number, b: number, c: number, e: number, n: number]> = {
  0: [0.020833, 1.006248, 0.006944, 0.1084, 0.948004, 500],
  91: [0.083333, 1.004076, 0.027778, 0.0391, 0.869336, 500],
  124: [0.083333, 1.004076, 0.027778, 0.0452, 0.830002, 500],
};

const childSkills: Record<number, [c: number, p: number]> = {
  4: [0.001999, 0.976629],
  5: [0.0012, 0.985972],
  6: [0.0009, 0.989479],
};

const talismanCards: Record<string, [c: number, p: number]> = {
  3: [0.02499, 0.906642],
  4: [0.009375, 0.964978],
  5: [0.00625, 0.976652],
  6: [0.0025, 0.99066],
  7: [0.000333, 0.998755],
  8: [0.001875, 0.992995],
  '8_1': [0.00025, 0.996498],
  '8_2': [0.000167, 0.997665],
};

export type CurveName = keyof typeof curves;

/** An attribute, a cost or an experience at a grade, as a whole number. */
export function growthCurve(curve: CurveName | Curve, grade: number, base = 1, ...more: number[]): number {
  const value = typeof curve === 'string' ? (curves[curve] as Curve) : curve;
  return Math.round(value(Number(grade) || 0, base, ...more));
}

/** Growth systems whose attributes don't grow evenly. */
const attributeCurves: Partial<Record<number, CurveName>> = {
  [MasterType.TALISMAN_CARD]: 'talismanCard',
  [MasterType.CHILD_AGE]: 'childAge',
  [MasterType.CHILD_SKILL]: 'childSkill',
};

/** How the attributes of a growth system grow, by its master type. */
export function attributeCurve(master: number): CurveName {
  return attributeCurves[master] ?? 'attribute';
}
