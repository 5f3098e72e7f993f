import { growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { partsOf, templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { MasterType } from '#core/tables/MasterType';

/** Stars to a level. Each level is another shape. */
const STARS = 10;

const { BEAST, BEAST_SKILL, FIRE, PARTNER, PET, ZEDLING } = MasterType;
const beasts = { master: BEAST } as Growth;

/** All that client and server keep: totals of stars by beast, and by `gp_1` what a beast was fed; levels by skill. */
export interface BeastRecord {
  upgData: Record<string, number>;
  skillData: Record<string, number>;
}

/** A total of 10 is level 0 with ten stars, 11 is level 1 with one. */
export function levelAndStar(total: number): [level: number, star: number] {
  if (total <= 0) return [0, 0];
  return [Math.floor((total - 1) / STARS), ((total - 1) % STARS) + 1];
}

export interface Shape {
  /** The total with which a beast takes it on. */
  from: number;
  name: string;
  /** The model of its body. */
  key: string;
}

export const shapesOf = (beast: number): Shape[] =>
  parseNotation(templateOf(beasts, beast)?.p6, 'fields').map(([from, name = '', key = '']) => ({
    from: Number(from) || 0,
    name,
    key,
  }));

export const skillsOf = (beast: number): number[] => parseNotation(templateOf(beasts, beast)?.p5, 'numbers');

/** Whose stars the skills of a beast go by, in their order; those of the gear come last. */
export const TEACHERS = [PET, PARTNER, FIRE, ZEDLING];

/** Whether a beast has learnt its skills, as others are told: "1" or "0" for each. */
export const skillStatus = ({ skillData }: BeastRecord, beast: number): string =>
  skillsOf(beast)
    .map((skill) => (skillData[skill] ? 1 : 0))
    .join('');

/** Whose skill it is. */
export const ownerOf = (skill: number): number | undefined =>
  partsOf(beasts).find((beast) => skillsOf(beast).includes(skill));

/** The total from which on a skill can be learnt. */
export const unlocksAt = (skill: number): number =>
  Number(templateOf({ master: BEAST_SKILL }, skill)?.p2) || 0;

/** All elf spirit that leads to a total. */
export const animalsExperience = (total: number): number => growthCurve('companionExperience', total);
export const animalsAttr = (value: number, total: number): number => growthCurve('attribute', total, value);
