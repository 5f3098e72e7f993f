import type { UpgradeTemp } from '../tables/templates.ts';

/** Levels of the companion between two levels of one of its skills. */
const STEP = 15;

/** The level of a companion from which its skins can evolve. */
export const EVOLUTION_LEVEL = 20;

/** The level that a companion needs for a level of one of its skills. */
export function needSkillLevel(grade: number, { needgrade = 0 }: UpgradeTemp): number {
  return needgrade + STEP * (grade - 1);
}
